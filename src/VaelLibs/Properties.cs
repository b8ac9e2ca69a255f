[assembly: System.Runtime.CompilerServices.InternalsVisibleTo("VaelLibs.Tests")]
