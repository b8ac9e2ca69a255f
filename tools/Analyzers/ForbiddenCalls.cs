/// <summary>Refuses the calls of forbidden.txt and names what to use instead.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class ForbiddenCalls : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor _rule = new("VF003", "Forbidden call",
        "{0} is not used here: take {1}", "Engine", DiagnosticSeverity.Error, true);

    /// <summary>For each type or member, the folders that forbid it and the replacement.</summary>
    private static readonly ILookup<string, (string[] folders, string instead)> _forbidden = ReadList();

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [_rule];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterOperationAction(Check, OperationKind.Invocation, OperationKind.ObjectCreation, OperationKind.PropertyReference,
            OperationKind.FieldReference, OperationKind.MethodReference, OperationKind.BinaryOperator);
    }

    private static void Check(OperationAnalysisContext context)
    {
        // Built-in operators have no OperatorMethod, so they end as null here and are passed over
        // below.
        ISymbol? member = context.Operation switch
        {
            IInvocationOperation call => call.TargetMethod,
            IObjectCreationOperation creation => creation.Constructor,
            IMemberReferenceOperation reference => reference.Member,
            // Zero stands for "not moved" or "not set", and that is exact.
            IBinaryOperation operation when !IsZero(operation.LeftOperand) && !IsZero(operation.RightOperand) => operation.OperatorMethod,
            _ => null,
        };
        if (member?.ContainingType is not { } type)
            return;

        // One kind of slash lets the folder test below work on all systems. The slashes around a
        // folder make it match whole names at any depth: "Battle" fits /src/Battle/A.cs but not
        // /src/Battles/A.cs.
        var path = context.Operation.Syntax.SyntaxTree.FilePath.Replace('\\', '/');
        // This is the name as C# writes it, with namespace and type arguments, or the keyword
        // where there is one: keys read "System.DateTime.Now" but "float.Parse".
        var typeName = type.ToDisplayString();
        var name = member.Name switch { "op_Equality" => "==", "op_Inequality" => "!=", var other => other };
        // An entry for a whole type forbids its static members and its creation. Constructors are
        // not static symbols, hence the second test. Instance members need an entry of their own,
        // as an object at hand was already reported where it was made.
        var isOfType = member.IsStatic || context.Operation is IObjectCreationOperation;
        foreach (var (folders, instead) in _forbidden[$"{typeName}.{name}"].Concat(_forbidden[isOfType ? typeName : ""]))
            if (folders.Any(f => path.Contains($"/{f}/")))
                context.ReportDiagnostic(Diagnostic.Create(_rule, context.Operation.Syntax.GetLocation(), $"{type.Name}.{name}", instead));
    }

    private static bool IsZero(IOperation value) => value is IMemberReferenceOperation { Member.Name: "Zero" };

    private static ILookup<string, (string[], string)> ReadList()
    {
        var entries = new List<(string what, string[] folders, string instead)>();
        string[] folders = [];
        using var reader = new StreamReader(typeof(ForbiddenCalls).Assembly.GetManifestResourceStream("forbidden.txt"));
        while (reader.ReadLine() is { } line)
        {
            // A line such as "[Battle Yard]" sets the folders for all entries after it, until the
            // next such line. In an entry, the first space parts the key from the replacement,
            // which may itself contain spaces.
            if (line.StartsWith("[", StringComparison.Ordinal))
                folders = line.Trim('[', ']').Split(' ');
            else if (line.Length > 0 && line[0] != '#')
                entries.Add((line.Substring(0, line.IndexOf(' ')), folders, line.Substring(line.IndexOf(' ')).Trim()));
        }

        return entries.ToLookup(e => e.what, e => (e.folders, e.instead));
    }
}
