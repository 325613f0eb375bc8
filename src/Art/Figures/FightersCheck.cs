using Viruzurive.Common.Content;
using Viruzurive.Common.Json;

namespace Viruzurive.Art.Figures;

/// <summary>
/// Checks that every recipe can be read, and that no two fighters share head and weapon: from afar nobody could tell them apart.
/// </summary>
public sealed class FightersCheck : IContentCheck
{
    public void Run(ContentReport report)
    {
        FighterBook book = new(report.Content);
        Dictionary<(Head, HeldThing), string> seen = [];
        int total = 0;
        foreach (string name in book.Names)
        {
            total++;
            string file = FighterBook.FileOf(name);
            try
            {
                FighterDesign fighter = book.Read(name);
                if (fighter.IsRooted || seen.TryAdd((fighter.Head, fighter.Main), name))
                    continue;
                report.Fault(file, "", $"has the head and the weapon of '{seen[(fighter.Head, fighter.Main)]}'.");
            }
            catch (ContentException fault)
            {
                report.Fault(fault);
            }
        }
        report.Count("fighters", total);
    }
}
