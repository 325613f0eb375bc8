using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Engine.Resources;

namespace Viruzurive.BattleScene;

/// <summary>The player's spell book as a battle uses it.</summary>
public interface IBattleSpellBook
{
    /// <summary>Whether the book has any spells for a battle.</summary>
    bool IsAvailableInBattle();
    bool CanUseAnySpell();

    /// <summary>Gives the team's book the spells that the player has unlocked.</summary>
    void Fill(Team team, ResourceLibrary resources);
    void Show();
    void Close();

    /// <returns>0 for a spell that isn't unlocked.</returns>
    int GetSpellLevel(string spellId);

    /// <returns>What this level adds to the spell; none for a spell that can't be upgraded.</returns>
    int? GetSpellUpgradeValue(string spellId, int level);
}
