/// <summary>
/// Checks shaders by putting a material of their name on an arrow and drawing a frame, which brings
/// out their errors. One test supplies a broken source, the other goes through the shader files of
/// the game.
/// </summary>
public class ShaderTest : PictureTest
{
    [Test]
    public void MistakesNameFileAndLine()
    {
        // The mistake, a vec3 given to the four-part result, is on the third line, which the
        // expected message names.
        Shader.source = name => name == "Broken"
            ? "uniform float _A = 1.;\nvoid main() {\n    result = vec3(_A);\n}"
            : File.ReadAllText(ContentFolder.PathOf($"Shaders/{name}.glsl"));
        Show(Arrow(), 0, 0).sharedMaterial = new Material("Broken");
        GameLoop.Step(0);
        ExpectError("Shaders/Broken.glsl(3): ");
        Assert.That(PixelAt(64, 64), Is.EqualTo(Color.white), "drawn plainly instead");
    }

    [Test]
    public void AllShadersOfTheGameWork()
    {
        var folder = Path.GetDirectoryName(ContentFolder.PathOf("Shaders/Common.glsl"))!;
        foreach (var file in Directory.GetFiles(folder, "*.glsl", SearchOption.AllDirectories))
        {
            // Cuts the five characters of ".glsl" and uses forward slashes, so that names in
            // subfolders are the same on each system.
            var name = Path.GetRelativePath(folder, file)[..^5].Replace('\\', '/');
            if (name != "Common")
                Show(Arrow(), 0, 0).sharedMaterial = new Material(name);
        }

        GameLoop.Step(0);
    }
}
