using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Engine.Resources;

namespace Viruzurive.BattleScene;

/// <summary>The player's spell book as a battle uses it.</summary>
public interface IBattleSpellBook
{
    /// <summary>There is something in it.</summary>
    bool IsAvailableInBattle();
    bool CanUseAnySpell();

    /// <summary>The team casts what the player has unlocked.</summary>
    void Fill(Team team, ResourceLibrary resources);
    void Show();
    void Close();

    /// <returns>0 for a spell that isn't unlocked.</returns>
    int GetSpellLevel(string spellId);

    /// <returns>None for a spell that stays as it is.</returns>
    int? GetSpellUpgradeValue(string spellId, int level);
}
