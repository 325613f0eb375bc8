/*
 * Reads the five configurations of the duels and compares them with each other, since each refers
 * to things that another one defines. Run needs all five before it counts or compares anything.
 * After that the comparisons are independent: a fault in one does not keep the next from running.
 */
using Viruzurive.Art.Icons;
using Viruzurive.Common.Content;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Duels.Rules;
using Viruzurive.Server.Towns;

namespace Viruzurive.Tools.Check;

/// <summary>Checks that there is a town for every place, and that every duel between two of them is worth something.</summary>
internal sealed class DuelsCheck : IContentCheck
{
    private const string Folder = "Metagame/PvP/",
        General = Folder + "GeneralConfig.json",
        Towns = Folder + "Towns.json",
        Rules = Folder + "WeeklyModsConfig.json";

    public void Run(ContentReport report)
    {
        // The chain stops at the first file that gives null, so the files behind it are not read
        // in that run.
        if (
            report.Read<PvpModeGeneralParametersConfig>(General) is not { } general
            || report.Read<TownsParametersConfig>(Towns) is not { } world
            || report.Read<RanksParametersConfig>(Folder + "RanksConfig.json") is not { } places
            || report.Read<WeeklyModsParametersConfig>(Rules) is not { } weeks
            || report.Read<DefendersBonusesParametersConfig>(Folder + "DefendersBonusesConfig.json") is not { } gifts
        )
            return;
        report.Count("towns", world.towns.Length);
        if (world.towns.Length != places.ranks.Length)
            report.Fault(Towns, "towns", $"are {world.towns.Length}, and there are {places.ranks.Length} places.");
        // ExceptBy also drops repeated keys: if two towns name the same missing bonus, only the
        // first of them is reported.
        foreach (Town town in world.towns.ExceptBy(gifts.bonuses.Select(static gift => gift.id), static town => town.bonus))
            report.Fault(Towns, town.id, $"there is no bonus '{town.bonus}'.");

        // Two of n places can differ by 1 - n to n - 1, so 3 places give -2 to 2. Each difference
        // must lie in exactly one range, both ends included: a count of 0 is a gap, and 2 or more
        // is an overlap.
        for (int difference = 1 - places.ranks.Length; difference < places.ranks.Length; difference++)
            if (general.rewardModifiers.Count(mods => mods.minRanksDiff <= difference && difference <= mods.maxRanksDiff) != 1)
                report.Fault(General, "rewardModifiers", $"a difference of {difference} places needs one of them.");
        HashSet<string> signs = [.. RuleSigns.All.Select(static sign => sign.Name)];
        foreach (ModParameters rule in weeks.mods.Where(rule => !signs.Contains(rule.iconName)))
            report.Fault(Rules, rule.type, $"there is no sign '{rule.iconName}'.");
    }
}
