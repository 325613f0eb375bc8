namespace Viruzurive.Player.SpellBook;

/// <summary>What the levels of the book's spells bring and cost.</summary>
public interface ISpellBookRepository : IConfig
{
    /// <returns>0 when there is no such level.</returns>
    int GetSpellUpgradeValue(string spellId, int level);
    string GetSpellUpgradeCost(string spellId, int level);
    int GetMaximumLevel(string spellId);
    string GetSpellRequirements(string id);
}
