/*
 * Lists what the statistics window shows, as data: groups with a title, each made of lines, each
 * line made of counters. A counter joins a text key, an icon and a function that reads its number
 * from the player's statistics. StatisticsViewTemplate walks through the groups in this order and
 * makes a heading for each title, a row for each line and a card for each counter. The functions
 * aren't run while the list is made, so it holds no numbers itself and one list serves for any
 * IUserStatistics.
 */
using Viruzurive.Player.Statistics;

namespace Viruzurive.PlayerView.Statistics;

/// <param name="Name">The counter's name, which is also the key of its text in the sheet "statistics".</param>
public sealed record StatisticsRow(string Name, string Icon, Func<IUserStatistics, int> Value);

/// <summary>The lines of the statistics window. A new counter needs a line here and a text in its sheet.</summary>
public static class StatisticsRows
{
    /// <summary>
    /// The order here is the order on the screen. The inner arrays are the lines, and the cards of
    /// a line share its width evenly: the four races get wider cards than the five kindreds below
    /// them, and the six currencies get the narrowest. A long group is therefore better split into
    /// two lines, as "deeds" is with five and five. A title is also a text key, so "deeds" needs
    /// the text "statistics/deeds". The names of a counter and of the property it reads often
    /// differ, as with "healTotal" and restoredAlliesXP, so go by the function when looking for the
    /// source of a number.
    /// </summary>
    public static readonly (string Title, StatisticsRow[][] Lines)[] All =
    [
        (
            "deeds",
            [
                [
                    new("provincesTotal", "flag", s => s.grabProvincesTotal),
                    new("armiesKilledTotal", "surrender", s => s.armiesDefeated),
                    new("towerStepsTotal", "tower", s => s.stepsCompleted),
                    new("killedTotal", "skull", s => s.killedHeroesTotal),
                    new("damagedTotal", "attack", s => s.causedDamage),
                ],
                [
                    new("healTotal", "health", s => s.restoredAlliesXP),
                    new("spellBookUsedTotal", "spellbook", s => s.spellBookSpellsTotal),
                    new("spellBookUpgradesTotal", "level up", s => s.upgradedSpellBookSpellsTotal),
                    new("dailyBonusesTotal", "gift", s => s.bonusesTaken),
                    new("chestsTotal", "chest wood", s => s.chestsOpened),
                ],
            ]
        ),
        (
            "victories",
            [
                [
                    new("humanVictoriesTotal", "race human", s => s.GetBattlesWonWithRace("HUMAN")),
                    new("orcVictoriesTotal", "race orc", s => s.GetBattlesWonWithRace("ORC")),
                    new("elfVictoriesTotal", "race elf", s => s.GetBattlesWonWithRace("ELF")),
                    new("undeadVictoriesTotal", "race undead", s => s.GetBattlesWonWithRace("UNDEAD")),
                ],
                [
                    new("championVictoriesTotal", "kindred champions", s => s.GetBattlesWonWithKindred("CHAMPIONS")),
                    new("wiseVictoriesTotal", "kindred wise", s => s.GetBattlesWonWithKindred("WISE")),
                    new("nomadsVictoriesTotal", "kindred nomads", s => s.GetBattlesWonWithKindred("NOMADS")),
                    new("featVictoriesTotal", "kindred feat", s => s.GetBattlesWonWithKindred("FEAT")),
                    new("damnedVictoriesTotal", "kindred damned", s => s.GetBattlesWonWithKindred("DAMNED")),
                ],
            ]
        ),
        (
            "spells",
            [
                [
                    new("spellsUsedTotal", "elements", s => s.spellsUsedTotal),
                    new("fireSpellsUsedTotal", "fire", s => s.fireSpellsUsageTotal),
                    new("waterSpellsUsedTotal", "water", s => s.waterSpellsUsageTotal),
                    new("airSpellsUsedTotal", "air", s => s.airSpellsUsageTotal),
                    new("earthSpellsUsedTotal", "earth", s => s.earthSpellsUsageTotal),
                ],
            ]
        ),
        (
            "collected",
            [
                [
                    new("elementsCollectedTotal", "elements", s => s.allElementsGatheredTotal),
                    new("fireElementsCollectedTotal", "fire", s => s.fireElementsGatheredTotal),
                    new("waterElementsCollectedTotal", "water", s => s.waterElementsGatheredTotal),
                    new("airElementsCollectedTotal", "air", s => s.airElementsGatheredTotal),
                    new("earthElementsCollectedTotal", "earth", s => s.earthElementsGatheredTotal),
                ],
            ]
        ),
        (
            "spent",
            [
                [
                    new("elementsSpentTotal", "elements", s => s.allElementsSpentTotal),
                    new("fireElementsSpentTotal", "fire", s => s.fireElementsSpentTotal),
                    new("waterElementsSpentTotal", "water", s => s.waterElementsSpentTotal),
                    new("airElementsSpentTotal", "air", s => s.airElementsSpentTotal),
                    new("earthElementsSpentTotal", "earth", s => s.earthElementsSpentTotal),
                ],
            ]
        ),
        (
            "earned",
            [
                [
                    Earned("woodGatherTotal", "wood"),
                    Earned("oreGatherTotal", "ore"),
                    Earned("sulfurGatherTotal", "sulfur"),
                    Earned("mercuryGatherTotal", "mercury"),
                    Earned("orichalcumGatherTotal", "orichalcum"),
                    Earned("primoGatherTotal", "primo"),
                ],
            ]
        ),
    ];

    /// <summary>
    /// The currency serves twice, as the name of the icon and as the key for the amount, so it has
    /// to be valid for both. Earned("oreGatherTotal", "ore") shows the icon "ore" and reads
    /// GetCurrencySavedUpAmount("ore"). A currency whose icon has another name needs a full row
    /// instead.
    /// </summary>
    private static StatisticsRow Earned(string name, string currency) => new(name, currency, s => s.GetCurrencySavedUpAmount(currency));
}
