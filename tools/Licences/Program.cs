/*
 * Collects the licences of a build's packages and writes them only if none lacks its text, so a
 * refused run leaves the folder untouched. It returns 2 for wrong arguments and 1 for a missing
 * licence.
 */
using Viruzurive.Tools.Licences;

if (args.Length != 2)
{
    Console.Error.WriteLine("It takes two places: the list of packages that a build has written, and the folder for their licences.");
    return 2;
}
// ReadAll is lazy; the array runs it once for the passes below.
PackageLicence[] licences = [.. PackageLicence.ReadAll(args[0])];
foreach (PackageLicence missing in licences.Where(static licence => licence.Text is null))
    Console.Error.WriteLine($"{missing.Package} ships no licence. Put its text into tools/Licences/Texts/{missing.Package}.txt.");
if (licences.Any(static licence => licence.Text is null))
    return 1;
Directory.CreateDirectory(args[1]);
foreach (PackageLicence licence in licences)
    File.WriteAllText(Path.Combine(args[1], licence.Package + ".txt"), licence.Text);
return 0;
