/*
 * Validates the adventures' config against the list of heroes and reports faults instead of
 * stopping at the first one. It checks the durations, then that the types are complete, then the
 * numbers and texts of each type by chapter, and last whether some hero can meet the conditions of
 * each text. If either config cannot be read, nothing further is checked.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Content;
using Viruzurive.Player.Adventures;

namespace Viruzurive.Metagame.Adventures;

/// <summary>Checks that in every chapter each type of adventure has stories to tell, and somebody who can go.</summary>
public sealed class AdventuresCheck : IContentCheck
{
    private const string File = "Metagame/AdventuresConfig.json";
    private const int FewestTexts = 2; // or one would come twice in a row

    public void Run(ContentReport report)
    {
        if (
            report.Read<AdventuresParametersConfig>(File) is not { } adventures
            || report.Read<HeroPropertiesConfig>("Configs/Heroes.json") is not { } fighters
        )
            return;
        report.Count("adventures", adventures.typeSettings.Sum(static type => type.texts.Length));
        // AdventureGameTimeSynchronizer adds these durations in a loop until it passes the clock,
        // so they have to be positive.
        if (adventures.autoEndDuration < 1 || adventures.cooldownBetweenAdventures < 1)
            report.Fault(File, "autoEndDuration, cooldownBetweenAdventures", "have to take some time.");
        // Catches both a missing type and a double one: the config builds a dictionary by type,
        // where a duplicate key throws and a missing one fails on lookup.
        foreach (AdventureType type in Enum.GetValues<AdventureType>().Where(static type => type != AdventureType.None))
            if (adventures.typeSettings.Count(settings => settings.adventureType == type) != 1)
                report.Fault(File, "typeSettings", $"{type} has to stand there once.");

        // The longest minExperience sets the number of chapters for all types, and a shorter table
        // is then reported as incomplete.
        int chapters = adventures.typeSettings.Max(static type => type.minExperience.Length);
        // Only heroes with a statue count as somebody who can go.
        HeroPropertiesSrc[] heroes = [.. fighters.heroes.Where(static hero => !string.IsNullOrEmpty(hero.statue))];
        foreach (AdventureTypeParametersConfig type in adventures.typeSettings)
        {
            string place = $"typeSettings {type.adventureType}";
            // Lengths are compared first, because Zip stops at the shorter table and would pass
            // over the rest. With equal lengths, a range of 5 to 4, a minimum of 0 or a time
            // modifier of 0 is a fault.
            if (type.minExperience.Length != chapters || type.maxExperience.Length != chapters || type.timeModifiers.Length != chapters)
                report.Fault(File, place, $"needs numbers for {chapters} chapters.");
            else if (
                type.minExperience.Zip(type.maxExperience).Any(static range => range.First < 1 || range.First > range.Second)
                || type.timeModifiers.Any(static speed => speed <= 0)
            )
                report.Fault(File, place, "teaches nothing in some chapter.");
            for (int chapter = 0; chapter < chapters; chapter++)
                if (type.texts.Count(text => text.chapterIndex == chapter) < FewestTexts)
                    report.Fault(File, place, $"has fewer than {FewestTexts} texts in chapter {chapter}.");
            // One and the same hero has to match class, race and kindred; three heroes matching
            // one condition each are not enough.
            foreach (AdventureTextParametersConfig text in type.texts)
                if (
                    !heroes.Any(hero =>
                        Fits(text.restrictions.heroClass, hero.className)
                        && Fits(text.restrictions.heroRace, hero.raceName)
                        && Fits(text.restrictions.heroKindred, hero.kindredName)
                    )
                )
                    report.Fault(File, text.descriptionCoreTextIds, "is for nobody.");
        }
    }

    /// <summary>
    /// An empty condition admits everyone; otherwise the comparison is exact, including upper and
    /// lower case.
    /// </summary>
    private static bool Fits(string wanted, string has) => wanted.Length == 0 || wanted == has;
}
