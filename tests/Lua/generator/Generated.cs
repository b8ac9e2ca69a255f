using System.Collections.Immutable;
using System.Reflection;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Text;

/// <summary>Runs the generator on a few C# types and a list of what scripts see of them.</summary>
public sealed class Generated
{
    private readonly Compilation _compilation;

    public IReadOnlyList<string> errors { get; }

    public Generated(string code, string surface, string order)
    {
        var references = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            .Append(typeof(Lua).Assembly.Location).Append(typeof(EngineObject).Assembly.Location).Distinct()
            .Select(path => MetadataReference.CreateFromFile(path));
        var given = CSharpCompilation.Create("Generated" + Guid.NewGuid().ToString("N"),
            [CSharpSyntaxTree.ParseText("using System; using System.Collections.Generic; using System.Numerics;\n" + code)], references,
            new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary, allowUnsafe: true));
        var driver = CSharpGeneratorDriver.Create(new LuaGenerator())
            .AddAdditionalTexts([new List("surface/ships.txt", surface), new List("surface/order.txt", order)]);
        driver.RunGeneratorsAndUpdateCompilation(given, out _compilation, out var found);
        errors = found.Select(e => $"{e.Location.GetLineSpan().Path}({e.Location.GetLineSpan().StartLinePosition.Line + 1}): {e.GetMessage()}").ToList();
    }

    public string Text(string file) => _compilation.SyntaxTrees.Single(t => Path.GetFileName(t.FilePath) == file).ToString();

    public Assembly Load()
    {
        using var code = new MemoryStream();
        var result = _compilation.Emit(code);
        Assert.That(result.Diagnostics.Where(d => d.Severity == DiagnosticSeverity.Error), Is.Empty);
        return Assembly.Load(code.ToArray());
    }

    private sealed class List(string path, string text) : AdditionalText
    {
        public override string Path => path;
        public override SourceText GetText(CancellationToken stop = default) => SourceText.From(text);
    }
}
