using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

/// <summary>Compiles a piece of game code against the real engine and tells what our rules say to it.</summary>
internal static class Checked
{
    private static readonly MetadataReference[] _references =
        [.. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator).Select(f => MetadataReference.CreateFromFile(f))];

    private static readonly ImmutableArray<DiagnosticAnalyzer> _rules = [new NullTests(), new ForbiddenCalls(), new FilledFields()];

    /// <summary>Messages of all errors and warnings that are left, each with the code that it marks.</summary>
    public static string[] Code(string code, string file = "src/Game/Base/battle/Code.cs")
    {
        var options = new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary, nullableContextOptions: NullableContextOptions.Enable);
        var tree = CSharpSyntaxTree.ParseText("using System;\nusing System.Numerics;\nusing System.Xml.Serialization;\n" + code, path: "/game/" + file);
        var found = CSharpCompilation.Create("Game", [tree], _references, options)
            .WithAnalyzers(_rules, new CompilationWithAnalyzersOptions(new AnalyzerOptions([]), null, concurrentAnalysis: false, logAnalyzerExecutionTime: false))
            .GetAllDiagnosticsAsync().GetAwaiter().GetResult();
        return [.. found.Where(d => !d.IsSuppressed && d.Severity >= DiagnosticSeverity.Warning)
            .Select(d => $"{d.Id} {tree.GetText().ToString(d.Location.SourceSpan)}: {d.GetMessage()}")];
    }
}
