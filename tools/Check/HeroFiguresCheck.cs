/*
 * Gathers the names in the FighterBook into a set, then looks up the character of each hero from
 * the battle content there.
 */
using Viruzurive.Art.Figures;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Content;

namespace Viruzurive.Tools.Check;

/// <summary>Checks that every hero has a figure for battles.</summary>
internal sealed class HeroFiguresCheck : IContentCheck
{
    public void Run(ContentReport report)
    {
        HashSet<string> figures = [.. new FighterBook(report.Content).Names];
        // A hero whose character is null or empty passes; otherwise the name must match exactly,
        // including its case.
        foreach (HeroPropertiesSrc hero in BattleContent.Load(report.Content).heroes)
            if (hero.character is { Length: > 0 } figure && !figures.Contains(figure))
                report.Fault("Configs/Heroes.json", hero.id, $"looks like '{figure}', for which there is no recipe in figures/.");
    }
}
