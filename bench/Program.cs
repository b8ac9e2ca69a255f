// Prints one line for each figure that must hold: name, value, unit, limit, ok or OVER. With words, only those that have
// one of them in their names; with --beside, only those that can be measured beside other programs; with --alone, only those
// that want a quiet machine.
var words = args.Where(a => !a.StartsWith("--")).ToArray();
var figures = Figure.All()
    .Where(f => f.isSteady || !args.Contains("--beside"))
    .Where(f => f.wantsQuiet || !args.Contains("--alone"))
    .Where(f => words.Length == 0 || words.Any(w => f.name.Contains(w, StringComparison.OrdinalIgnoreCase)))
    .ToArray();

// Each time a newcomer's: the start is measured from his first page on.
DataFolder.persistent = Directory.CreateTempSubdirectory("figures").FullName;

// No "All": the ones behind a figure that fails are wanted too.
var allHold = figures.Length > 0 && figures.Count(f => !f.Holds()) == 0;
Directory.Delete(DataFolder.persistent, recursive: true);
return allHold ? 0 : 1;
