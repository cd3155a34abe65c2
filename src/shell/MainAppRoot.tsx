export default function MainAppRoot() {
  return <h1>Quillmar</h1>
}
