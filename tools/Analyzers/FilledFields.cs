/*
 * Silences CS8618 and CS0649 on fields that pass IsFilled. ReportSuppressions goes from each
 * reported warning back to its syntax node and field symbol, and suppresses it under the
 * descriptor with the same warning id. A warning that leads to anything but a field declarator
 * stays.
 */
using Microsoft.CodeAnalysis.CSharp.Syntax;

/// <summary>
/// Public fields of components and records are set by templates and tables, whose readers report what is missing. The
/// compiler need not ask who gives them a value.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class FilledFields : DiagnosticSuppressor
{
    public override ImmutableArray<SuppressionDescriptor> SupportedSuppressions { get; } =
    [
        new("VF101", "CS8618", "A template or a table fills this field"),
        new("VF102", "CS0649", "A template or a table fills this field"),
    ];

    public override void ReportSuppressions(SuppressionAnalysisContext context)
    {
        foreach (var diagnostic in context.ReportedDiagnostics)
        {
            if (diagnostic.Location.SourceTree is not { } tree)
                continue;
            // With an explicit constructor the compiler puts CS8618 on that constructor, so the
            // node found is no declarator and the warning remains.
            var node = tree.GetRoot(context.CancellationToken).FindNode(diagnostic.Location.SourceSpan);
            if (node is VariableDeclaratorSyntax
                && context.GetSemanticModel(tree).GetDeclaredSymbol(node, context.CancellationToken) is IFieldSymbol field
                && IsFilled(field))
                context.ReportSuppression(Suppression.Create(SupportedSuppressions.First(s => s.SuppressedDiagnosticId == diagnostic.Id), diagnostic));
        }
    }

    private static bool IsFilled(IFieldSymbol field) =>
        field is { DeclaredAccessibility: Accessibility.Public, IsStatic: false, IsReadOnly: false }
        && (field.ContainingType.Inherits("Component") || IsMarked(field) || IsMarked(field.ContainingType));

    /// <summary>
    /// GetAttributes gives only what is written on the symbol itself: a mark on a base class does
    /// not count for fields of a derived one.
    /// </summary>
    private static bool IsMarked(ISymbol symbol) => symbol.GetAttributes().Any(a =>
        a.AttributeClass?.Name is "RecordAttribute" or "XmlRootAttribute" or "XmlTypeAttribute"
            or "XmlAttributeAttribute" or "XmlElementAttribute" or "XmlArrayAttribute");
}
