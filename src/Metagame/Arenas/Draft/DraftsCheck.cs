/*
 * Reads the draft events and the heroes' config and reports entries that would leave too little to
 * offer or couldn't be shown. Run ends early if either can't be read. It checks the class names in
 * the enemies' rules once for all events, then takes each event by itself. A fault doesn't stop
 * it, so one run can report several.
 */
using System.Globalization;
using Viruzurive.Art.Icons;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Player.Arenas.Draft;

namespace Viruzurive.Metagame.Arenas.Draft;

/// <summary>
/// Checks that there are always other cards to offer, that no team of enemies is too small, and that every rule can be shown.
/// </summary>
public sealed class DraftsCheck : IContentCheck
{
    private const string File = "Metagame/ColliseumConfig.json";
    /// <summary>
    /// Two offers of three cards: of 6 candidates, 3 are left for a reset that leaves out the 3 on
    /// show.
    /// </summary>
    private const int TwoOffers = 6;

    public void Run(ContentReport report)
    {
        if (
            report.Read<ColliseumParametersConfig>(File) is not { } drafts
            || report.Read<HeroPropertiesConfig>("Configs/Heroes.json") is not { } people
        )
            return;
        report.Count("drafts", drafts.events.Length);
        // A lookup gives an empty sequence for an unknown id where a dictionary would throw, so
        // the check of enemies below can ask about any hero.
        ILookup<string, string> classes = people.heroes.ToLookup(static hero => hero.id, static hero => hero.className);
        string[] locked = [.. drafts.enemyAlgorithmSettings.SelectMany(static rule => rule.lockedClasses.Split(','))];
        // Except also drops duplicates, so an unknown class is reported once, however many rules
        // name it.
        foreach (
            string name in locked
                .Concat(drafts.enemyAlgorithmSettings.SelectMany(static rule => rule.condition.Split(',')))
                .Except(classes.SelectMany(static named => named))
        )
            report.Fault(File, "enemyAlgorithmSettings", $"nobody is of the class '{name}'.");

        HashSet<string> signs = [.. RuleSigns.All.Select(static sign => sign.Name)];
        TextSheets texts = new(report.Content);
        foreach (ColliseumEventParameters draft in drafts.events)
        {
            for (int pick = 0; pick < ColliseumHeroesRepository.TeamSize; pick++)
                if (draft.heroesPool.Count(hero => hero.IsInsideCategory(pick)) < TwoOffers)
                    Tell("heroesPool", $"needs {TwoOffers} for pick {pick}.");
            // Each hero's id is repeated once per category, so one hero in two categories counts
            // 2, and so do two entries with one category each. Without such a hero, FirstOrDefault
            // gives a pair whose Key is null, and the pattern fails. One hero is named per event,
            // even if several are concerned.
            if (
                draft
                    .heroesPool.SelectMany(static hero => hero.categoriesIds.Select(_ => hero.id))
                    .CountBy(static id => id)
                    .FirstOrDefault(static one => one.Value > 1) is
                { Key: { } twice }
            )
                Tell("heroesPool", $"{twice} could join a team twice.");
            // Assumes the worst case, in which the classes of all the rules are locked at once.
            if (
                draft.heroesPool.Count(hero => hero.isUsedForEnemies && !classes[hero.id].Any(locked.Contains))
                < ColliseumHeroesRepository.TeamSize
            )
                Tell("heroesPool", $"needs {ColliseumHeroesRepository.TeamSize} enemies whom enemyAlgorithmSettings never lock out.");
            foreach (
                ColliseumModifierSettings rule in draft.statModifiersSettings.Concat<ColliseumModifierSettings>(
                    draft.uniqueModifiersSettings
                )
            )
                CheckLooks(rule.name, [rule.iconName], rule.description, values: 1);

            // Passives bound to a race or kindred don't count, as a team may have nobody of that
            // group.
            if (draft.passivesSettings.Count(static passive => passive is { race: "", kindred: "", weight: > 0 }) < TwoOffers)
                Tell("passivesSettings", $"needs {TwoOffers} for everybody.");
            foreach (ColliseumPassiveSettings passive in draft.passivesSettings)
            {
                foreach (string group in (string[])[passive.race, passive.kindred])
                    if (group.Length > 0 && Kindred.Get(group) == Kindred.Name.NONE)
                        Tell(passive.id, $"nobody belongs to '{group}'.");
                CheckLooks(passive.id, DraftRules.ListSigns(passive), passive.descriptionId, passive.passiveIncreaseParameters.Length);
            }

            void CheckLooks(string rule, IEnumerable<string> shown, string description, int values)
            {
                foreach (string sign in shown.Where(sign => sign.Length > 0 && !signs.Contains(sign)))
                    Tell(rule, $"there is no sign '{sign}'.");
                try
                {
                    // Formatting is only a trial. With values = 1, {0} passes and {1} throws, as
                    // does a malformed brace; the nulls in the array print as nothing. A text that
                    // isn't found is tried as an empty one and passes.
                    _ = string.Format(CultureInfo.InvariantCulture, texts.Find(description) ?? "", new object[values]);
                }
                catch (FormatException)
                {
                    Tell(rule, $"{description} speaks of more than {values}.");
                }
            }

            void Tell(string place, string reason) => report.Fault(File, $"{draft.id}: {place}", reason);
        }
    }
}
