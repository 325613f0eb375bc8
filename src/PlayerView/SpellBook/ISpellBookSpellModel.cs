using Viruzurive.Battle.Rules.Config;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.PlayerView.SpellBook;

/// <summary>One spell of the book, at the level that the player has given it.</summary>
public interface ISpellBookSpellModel : IReleasable
{
    string id { get; }
    string locString { get; }
    string locDescString { get; }
    int fire { get; }
    int air { get; }
    int earth { get; }
    int water { get; }

    /// <summary>The spell's level; 0 while it is locked.</summary>
    int level { get; }
    Sprite? spellSprite { get; }
    SpellSrc.SpellType spellType { get; }

    /// <summary>Applies the stored level to the spell and to all that depends on it.</summary>
    void ApplyLevel();
    string GetTitle();
    string GetDescription();

    /// <summary>The text on what the spell's next level brings.</summary>
    string GetUpgradeDescription();
    string GetDescriptionWithPrice();
    int GetMaximumLevel();
    int GetSpellUpgradeValue(int level);
}
