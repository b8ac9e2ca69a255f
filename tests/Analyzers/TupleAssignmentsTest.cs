/// <summary>
/// Compiles a small class around each statement and expects VF007 for four constants set into four
/// variables, but nothing for three, a rotation, a call's result or a discard.
/// </summary>
public class TupleAssignmentsTest
{
    [TestCase("(a, b, c, d) = (1, 2, 3, 4)", true)]
    [TestCase("var (w, x, y, z) = (1, 2, 3, 4)", true)]
    [TestCase("(a, b, c) = (1, 2, 3)", false)]
    [TestCase("(a, b, c, d) = (b, c, d, a)", false)]
    [TestCase("(a, b, c, d) = All()", false)]
    [TestCase("_ = (1, 2, 3, 4)", false)]
    public void ATupleSetsThreeValuesAtMost(string statement, bool isRefused)
    {
        var code = $$"""
            public class Gun
            {
                public int a, b, c, d;
                public (int, int, int, int) All() => (a, b, c, d);
                public void Load() { {{statement}}; }
            }
            """;
        // An allowed statement must yield no message at all, so another finding in the snippet
        // fails the case, too.
        Assert.That(Checked.Code(code), isRefused ? Has.One.StartsWith("VF007").And.One.Contains("4 values") : Is.Empty);
    }
}
