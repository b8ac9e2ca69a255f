using System.Collections.Generic;
using System.Collections.Immutable;
using System.IO;
using System.Linq;
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

/// <summary>Writes the bindings of all types in the lists under "surface", from their C# declarations.</summary>
[Generator]
public sealed class LuaGenerator : IIncrementalGenerator
{
    private const string Head = "// Written by Lua.Generator from the lists in surface.\n#nullable disable\n#pragma warning disable\n\n";

    private static readonly Encoding _utf8 = new UTF8Encoding(encoderShouldEmitUTF8Identifier: false);
    private static readonly DiagnosticDescriptor _missing = new("LUA001", "Script surface", "{0}", "Scripts", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var lists = context.AdditionalTextsProvider
            .Where(file => file.Path.EndsWith(".txt") && Path.GetFileName(Path.GetDirectoryName(file.Path)) == "surface")
            .Select((file, stop) => (file.Path, text: file.GetText(stop)?.ToString() ?? ""))
            .Collect();
        context.RegisterSourceOutput(context.CompilationProvider.Combine(lists), (output, input) => Generate(output, input.Left, input.Right));
    }

    private static void Generate(SourceProductionContext output, Compilation compilation, ImmutableArray<(string path, string text)> lists)
    {
        var reader = new SurfaceReader();
        foreach (var (path, text) in lists.OrderBy(l => l.path, System.StringComparer.Ordinal))
            reader.Read(path, text);

        var index = new TypeIndex(compilation);
        var binder = new Binder(index);
        var bound = new List<BoundType>();
        foreach (var file in reader.types.GroupBy(t => Path.GetFileNameWithoutExtension(t.place.file)))
        {
            var code = new StringBuilder(Head);
            foreach (var type in file.Select(binder.Bind).OfType<BoundType>())
            {
                bound.Add(type);
                code.Append(new TypeWriter(type).Write());
            }

            output.AddSource(file.Key + ".g.cs", SourceText.From(code.ToString(), _utf8));
        }

        var registry = new RegistryWriter(index, bound).Write(reader.notes, binder.errors);
        output.AddSource("LuaBinder.g.cs", SourceText.From(Head + registry, _utf8));
        var pending = $"// {binder.pendingTypes} types and {binder.pendingMembers} members pending\n// " + string.Join("\n// ", binder.pending) + "\n";
        output.AddSource("Pending.g.cs", SourceText.From(pending, _utf8));
        foreach (var (place, text) in binder.errors)
            output.ReportDiagnostic(Diagnostic.Create(_missing, place.ToLocation(), text));
    }
}
