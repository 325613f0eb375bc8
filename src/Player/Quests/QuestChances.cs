using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Quests.Tasks;
using Viruzurive.Player.SpellBook;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Player.Quests;

/// <summary>Knows which quests can still be done, so that no player is asked to build when everything is built.</summary>
public sealed class QuestChances(
    ICityBuildingStructure houses,
    IProvincesProvider lands,
    IWarmodeStorage warmode,
    IChaptersConfig chapters,
    IHeroesRepository heroes,
    IHeroCommandsRepository commands,
    ISpellBookRepository pages,
    ISpellBookStorage book,
    IInventoryRepository things
) : ObjectUnderProfiler
{
    /// <summary>
    /// Whether a quest without a deadline can be done. Armies will come again, and in every chapter but the last so will provinces to
    /// conquer: only what can run out is counted.
    /// </summary>
    /// <param name="done">How much of the quest the player has already done.</param>
    public bool IsPossible(IQuestsConfig quests, int index, int done = 0)
    {
        int? left = quests.GetTaskType(index) switch
        {
            "UPGRADE_BUILDINGS" => houses
                .buildingsNames.Select(name => houses.GetBuildingBy(name)!)
                .Sum(static house => Math.Max(0, house.maximumGradeLevel - Math.Max(house.currentGradeLevel, 1))),
            "UNLOCK_SPELLS_SPELL_BOOK" => commands.GetSpellBookSpells().Count(spell => !book.IsSpellAvailable(spell.commandId)),
            "UPGRADE_SPELLS_SPELL_BOOK" => commands
                .GetSpellBookSpells()
                .Sum(spell => Math.Max(0, pages.GetMaximumLevel(spell.commandId) - Math.Max(book.GetSpellLevel(spell.commandId), 1))),
            "LEVEL_UP_HEROES" => heroes
                .unlockedUserHeroes.Where(static hero => hero.skinOfHero.Length == 0)
                .Sum(static hero => Math.Max(0, hero.levelMax - hero.currentLevel)),
            "UPGRADE_INVENTORIES" => Things().Sum(static thing => Math.Max(0, thing.levelsTotal - thing.currentLevel)),
            "FULLY_UPGRADE_INVENTORIES" => Things().Count(static thing => thing.currentLevel < thing.levelsTotal),
            "GRAB_PROVINCES" when warmode.currentChapter + 1 >= chapters.chaptersTotal => OthersLands,
            _ => null,
        };
        return left is null || left >= Amount(quests, index) - done;
    }

    /// <summary>Whether a quest with a deadline can be done now.</summary>
    public bool IsPossibleNow(IQuestsConfig quests, int index) =>
        quests.GetTaskType(index) switch
        {
            "GRAB_PROVINCES" => OthersLands >= Amount(quests, index),
            "DEFEAT_ARMIES" => warmode.GetActiveArmy() is not null || warmode.GetPendingSpawnedArmy() is not null,
            _ => IsPossible(quests, index),
        };

    private IEnumerable<IInventory> Things() => things.availableInventories.Select(id => things.GetInventory(id)!);

    private int OthersLands => lands.availableProvincesIds.Count(id => lands.GetProvinceBy(id) is { belongToUser: false });

    private static int Amount(IQuestsConfig quests, int index) =>
        new TaskParameters(quests.GetTaskType(index), quests.GetTaskJson(index)).Get<int>("amount");
}
