/*
 * Reports null tests that miss the destruction of engine objects. Each compilation gets its own
 * set of interfaces behind which such an object may stand, and the checks ask it through MayHold.
 * Accesses, coalescings and patterns end in Report, which gives VF001 if the static type is an
 * engine object and VF002 if it is only such an interface. Comparisons have a path of their own,
 * because == on engine types is the right test and only interfaces matter there. IsSurelyPresent
 * holds back both rules for values that cannot be destroyed objects.
 */
using Microsoft.CodeAnalysis.CSharp.Syntax;

/// <summary>
/// A destroyed object equals null, but only <c>==</c> and <c>!=</c> of the engine's own types know that. All other null
/// tests would take it for present.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class NullTests : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor _blind = new("VF001", "Null test that takes destroyed objects for present",
        "{0} takes a destroyed {1} for present: use {2}", "Engine", DiagnosticSeverity.Error, true);

    private static readonly DiagnosticDescriptor _hidden = new("VF002", "Null comparison that cannot see destroyed objects",
        "{0} can be an engine object, whose destruction this comparison does not see: compare Live() of it", "Engine", DiagnosticSeverity.Error, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [_blind, _hidden];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(start =>
        {
            // Finding the interfaces walks through whole assemblies, so it waits until a check
            // first meets an interface. The checks run concurrently and share this set; Lazy lets
            // only one of them build it, and nothing changes it afterwards.
            var holders = new Lazy<HashSet<ITypeSymbol>>(() => InterfacesOfEngineObjects(start.Compilation));
            // A type parameter counts if one of its constraints does, so an unconstrained one
            // never counts. Interfaces are looked up by their original definition, since the set
            // holds IPart<T> and not IPart<int>.
            bool MayHold(ITypeSymbol? type) => type switch
            {
                ITypeParameterSymbol parameter => parameter.ConstraintTypes.Any(MayHold),
                { TypeKind: TypeKind.Interface } => holders.Value.Contains(type.OriginalDefinition),
                _ => false,
            };

            start.RegisterOperationAction(c => CheckAccess(c, MayHold), OperationKind.ConditionalAccess);
            start.RegisterOperationAction(c => CheckCoalesce(c, MayHold), OperationKind.Coalesce, OperationKind.CoalesceAssignment);
            start.RegisterOperationAction(c => CheckPattern(c, MayHold), OperationKind.ConstantPattern,
                OperationKind.RecursivePattern, OperationKind.DeclarationPattern);
            start.RegisterOperationAction(c => CheckComparison(c, MayHold), OperationKind.BinaryOperator);
        });
    }

    private static void CheckAccess(OperationAnalysisContext context, Func<ITypeSymbol?, bool> mayHold)
    {
        var value = ((IConditionalAccessOperation)context.Operation).Operation;
        Report(context, value, value.Type, "?.", "== null, or Live()?.", mayHold);
    }

    private static void CheckCoalesce(OperationAnalysisContext context, Func<ITypeSymbol?, bool> mayHold)
    {
        if (context.Operation is ICoalesceOperation { Value: var value })
            Report(context, value, value.Type, "??", "== null, or Live() ??", mayHold);
        else if (context.Operation is ICoalesceAssignmentOperation { Target: var target })
            Report(context, target, target.Type, "??=", "if (... == null)", mayHold);
    }

    private static void CheckPattern(OperationAnalysisContext context, Func<ITypeSymbol?, bool> mayHold)
    {
        var pattern = (IPatternOperation)context.Operation;
        // A pattern is a null test if its type part can't fail for a value that is there. On an
        // input of type Ship, "{ }" and "is Component part" qualify if Ship derives from
        // Component; on an input of type Component, "is Ship ship" asks for the type and passes.
        // "var x" matches null too and so tests nothing. "not null" needs no case, as the constant
        // inside it is visited by itself.
        var isNullTest = pattern switch
        {
            IConstantPatternOperation constant => constant.Value.ConstantValue is { HasValue: true, Value: null },
            IRecursivePatternOperation record => IsSameOrBase(record.MatchedType, pattern.InputType),
            // "is Ship ship" on what is a Ship anyway asks nothing but whether it is there.
            IDeclarationPatternOperation declaration => !declaration.MatchesNull && IsSameOrBase(declaration.MatchedType, pattern.InputType),
            _ => false,
        };
        if (isNullTest)
            Report(context, Tested(pattern), pattern.InputType, "This pattern", "== null or != null, or test Live()", mayHold);
    }

    private static void CheckComparison(OperationAnalysisContext context, Func<ITypeSymbol?, bool> mayHold)
    {
        var comparison = (IBinaryOperation)context.Operation;
        // An operator method means that a type's own == or != is called, as with engine types.
        // Only plain reference comparisons go on.
        if (comparison.OperatorKind is not (BinaryOperatorKind.Equals or BinaryOperatorKind.NotEquals) || comparison.OperatorMethod is not null)
            return;
        // Comparing an interface with null converts it to object implicitly. Without Plain, the
        // type seen would be object and MayHold would always say no.
        var (left, right) = (Plain(comparison.LeftOperand), Plain(comparison.RightOperand));
        // Null may stand on either side. If both sides are null, the value left has no type and
        // MayHold refuses it.
        var value = IsNull(right) ? left : IsNull(left) ? right : null;
        if (value is not null && mayHold(value.Type) && !IsSurelyPresent(value))
            context.ReportDiagnostic(Diagnostic.Create(_hidden, comparison.Syntax.GetLocation(), value.Syntax));
    }

    private static void Report(OperationAnalysisContext context, IOperation? value, ITypeSymbol? type,
        string test, string instead, Func<ITypeSymbol?, bool> mayHold)
    {
        // A missing value, from a pattern nested in another, can't be shown present and is judged
        // by type alone. Locals count through their initializers, in a chain: after "var a =
        // x.Live(); var b = a;" b is present too, unless the member yields or assigns one of them
        // again.
        if (value is not null && IsSurelyPresent(value))
            return;
        // The engine test comes first because it knows the type for certain and can name the
        // operator to use; MayHold only knows that an engine object is possible.
        if (type.IsEngineObject())
            context.ReportDiagnostic(Diagnostic.Create(_blind, context.Operation.Syntax.GetLocation(), test, type!.Name, instead));
        else if (mayHold(type))
            context.ReportDiagnostic(Diagnostic.Create(_hidden, context.Operation.Syntax.GetLocation(), value?.Syntax.ToString() ?? type!.Name));
    }

    /// <summary>Live() and the engine's searches never give a destroyed object, nor do locals that take their result.</summary>
    private static bool IsSurelyPresent(IOperation value) => Plain(value) switch
    {
        IInvocationOperation { TargetMethod: var method } =>
            method.Name == "Live"
            || (method.Name.StartsWith("Get", StringComparison.Ordinal) || method.Name.StartsWith("Find", StringComparison.Ordinal))
            && IsOfTheTree(method),
        // An object's own transform, rectangle or parent goes with it.
        IPropertyReferenceOperation { Property: var property } => IsOfTheTree(property),
        ILocalReferenceOperation { Local: var local } => IsFreshLocal(local, value.SemanticModel!),
        _ => false,
    };

    /// <summary>
    /// What counts is the type that declares the member, not the one it is called on: a Get method
    /// that a component class of our own adds is not covered.
    /// </summary>
    private static bool IsOfTheTree(ISymbol member) =>
        member.ContainingType is { Name: "SceneObject" or "Component" or "Transform", ContainingNamespace.IsGlobalNamespace: true };

    /// <summary>Set once, from something surely present. In a task it may be gone after the next wait.</summary>
    private static bool IsFreshLocal(ILocalSymbol local, SemanticModel model) =>
        local.DeclaringSyntaxReferences.FirstOrDefault()?.GetSyntax() is VariableDeclaratorSyntax { Initializer.Value: var first } declared
        && model.GetOperation(first) is { } source && IsSurelyPresent(source)
        && declared.FirstAncestorOrSelf<MemberDeclarationSyntax>() is { } method
        && !method.DescendantNodes().Any(n => n is YieldStatementSyntax
            || n is AssignmentExpressionSyntax { Left: IdentifierNameSyntax changed } && changed.Identifier.ValueText == local.Name);

    /// <summary>What a pattern looks at, when that is a value of the code and not a member inside another pattern.</summary>
    private static IOperation? Tested(IOperation pattern)
    {
        // In "x is not (null or { })" the null pattern lies under an "or" and a "not"; climbing
        // past them reaches the "is" that holds x.
        var above = pattern.Parent;
        while (above is INegatedPatternOperation or IBinaryPatternOperation)
            above = above.Parent;
        // Under a property pattern, as for the null in "x is { Target: null }", the parent is none
        // of these. The result is then null and Report names the type in place of the value.
        return above switch
        {
            IIsPatternOperation test => test.Value,
            ISwitchExpressionArmOperation { Parent: ISwitchExpressionOperation choice } => choice.Value,
            IPatternCaseClauseOperation { Parent.Parent: ISwitchOperation choice } => choice.Value,
            _ => null,
        };
    }

    private static bool IsSameOrBase(ITypeSymbol? matched, ITypeSymbol? input)
    {
        // Interfaces have no BaseType, so an input of interface type matches only itself. The
        // default comparer ignores nullable annotations: Ship? equals Ship.
        for (; input is not null; input = input.BaseType)
            if (SymbolEqualityComparer.Default.Equals(matched, input))
                return true;
        return false;
    }

    /// <summary>
    /// Only implicit conversions are removed, however many are nested. A cast written in the code
    /// stays, and its type is the one judged.
    /// </summary>
    private static IOperation Plain(IOperation value) => value is IConversionOperation { IsImplicit: true } conversion ? Plain(conversion.Operand) : value;

    /// <summary>
    /// HasValue is needed because a value that is no constant also has null in Value.
    /// </summary>
    private static bool IsNull(IOperation value) => value.ConstantValue is { HasValue: true, Value: null };

    /// <summary>Our own interfaces that at least one engine object has, here or in a project below.</summary>
    private static HashSet<ITypeSymbol> InterfacesOfEngineObjects(Compilation compilation)
    {
        var found = new HashSet<ITypeSymbol>(SymbolEqualityComparer.Default);
        // Where the engine can't be seen the set stays empty, and MayHold refuses all interfaces.
        if (compilation.GetTypeByMetadataName("EngineObject") is not { } engineObject)
            return found;

        var engine = engineObject.ContainingAssembly;
        // Ours are the engine's assembly and those that reference it directly. This spares a walk
        // through the framework and also keeps its interfaces out of the set: if one component
        // were IDisposable, each null comparison of an IDisposable would be reported.
        bool IsOurs(IAssemblySymbol assembly) =>
            SymbolEqualityComparer.Default.Equals(assembly, engine) || assembly.Modules.Any(m => m.ReferencedAssemblies.Contains(engine.Identity));

        // A compilation is not among its own references, so it is added by hand.
        var assemblies = compilation.SourceModule.ReferencedAssemblySymbols.Where(IsOurs).Append(compilation.Assembly);
        // AllInterfaces includes those inherited from base classes and from other interfaces.
        foreach (var type in assemblies.SelectMany(a => TypesIn(a.GlobalNamespace)).Where(t => t.IsEngineObject()))
            found.UnionWith(type.AllInterfaces.Select(i => i.OriginalDefinition).Where(i => IsOurs(i.ContainingAssembly)));
        return found;
    }

    /// <summary>
    /// Goes down through namespaces and also through types, so that nested classes are found; each
    /// type comes before those inside it.
    /// </summary>
    private static IEnumerable<INamedTypeSymbol> TypesIn(INamespaceOrTypeSymbol place) =>
        place.GetMembers().OfType<INamespaceOrTypeSymbol>()
            .SelectMany(m => m is INamedTypeSymbol type ? TypesIn(type).Prepend(type) : TypesIn(m));
}
