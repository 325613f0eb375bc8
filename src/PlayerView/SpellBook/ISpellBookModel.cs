using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Numbers;

namespace Viruzurive.PlayerView.SpellBook;

/// <summary>
/// The spell book: its spells, its owner, and the requirements for unlocking or upgrading a spell. Maps lead from buildings to their
/// levels, or from currencies to amounts. Those that list what is missing are empty when nothing is.
/// </summary>
public interface ISpellBookModel
{
    ISpellBookSpellModel[] SpellModels { get; }
    ISpellBookOwnerModel? OwnerModel { get; }

    ISpellBookModel InitWith(ISpellBookSpellModel[] spells);
    ISpellBookModel InitWith(ISpellBookOwnerModel owner);
    ISpellBookModel InitWith(ICurrencyRepository? currencyRepository);
    ISpellBookModel InitWith(ICityBuildingStructure? buildingStructure);
    ISpellBookModel InitWith(IGameConfig? gameConfig);

    void SpellClick(string spellId);
    int GetSpellUpgradeValue(string spellId, int level);
    int GetSpellLevel(string spellId);
    void SetSpellLevel(string spellId, int level);
    bool IsSpellAvailable(string spellId);
    bool IsSpellUpgradable(string spellId);
    ISpellBookSpellModel? GetSpellById(string spellId);
    bool IsAnySpellAvailable();

    OrderedDictionary<string, int> ParseRequirements(string requirements);
    OrderedDictionary<string, int> GetRequirements(string spellId, int level);

    /// <summary>Whether the other spells of the same element are far enough for this one's next level.</summary>
    bool IsSpellLevelsRequirementsMet(string spellId);
    OrderedDictionary<string, int> IsBuildingRequirements(string spellId);

    /// <returns>How much is missing of each currency.</returns>
    OrderedDictionary<string, int> IsCurrencyRequirementsMet(OrderedDictionary<string, int> requirements);
    OrderedDictionary<string, int> IsSpellbookRequirementsMet();

    /// <summary>How many spells could be unlocked or raised now.</summary>
    int GetSpellbookActivities();

    /// <summary>Whether the spell could be unlocked or upgraded now.</summary>
    bool CanGoOn(ISpellBookSpellModel spell);

    /// <summary>The locked spells that cost nothing.</summary>
    IEnumerable<string> GetFreeSpells();

    /// <summary>Pays for the spell's next level and upgrades the spell.</summary>
    /// <returns>Whether the player could pay.</returns>
    bool Raise(string spellId, OrderedDictionary<string, int> cost);
}
