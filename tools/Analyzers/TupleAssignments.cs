/*
 * Reports an assignment with a tuple literal of four or more values on its right, if its left side
 * takes the tuple apart. Only the syntax is looked at, so a method that returns a large tuple
 * passes.
 */
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

/// <summary>Refuses tuples that set more than three values: readers would have to count places to see what gets what.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class TupleAssignments : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor _rule = new("VF007", "Tuple in place of assignments",
        "This tuple sets {0} values: write one assignment a line", "Style", DiagnosticSeverity.Error, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [_rule];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterSyntaxNodeAction(Check, SyntaxKind.SimpleAssignmentExpression);
    }

    private static void Check(SyntaxNodeAnalysisContext context)
    {
        var assignment = (AssignmentExpressionSyntax)context.Node;
        // Left may be "(a, b, c, d)" or "var (a, b, c, d)"; a tuple stored whole in one variable
        // passes. "(a, b, c, d) = (1, 2, 3, 4)" is reported with 4, while "(a, b, c, d) = (b, c,
        // d, a)" passes as an exchange, because each target also stands among the values. One
        // target missing there, and it is reported.
        if (assignment.Right is TupleExpressionSyntax { Arguments: { Count: > 3 } values } && !IsExchange(assignment.Left, values)
            && assignment.Left is TupleExpressionSyntax or DeclarationExpressionSyntax)
            context.ReportDiagnostic(Diagnostic.Create(_rule, assignment.Left.GetLocation(), values.Count));
    }

    /// <summary>Values that change places need their tuple, however many they are.</summary>
    private static bool IsExchange(ExpressionSyntax left, SeparatedSyntaxList<ArgumentSyntax> values) =>
        left is TupleExpressionSyntax { Arguments: var targets } && targets.All(t => values.Any(v => v.IsEquivalentTo(t)));
}
