/*
 * Gives the spell book tests a spell with a chosen id, element and level, and with empty or zero
 * answers for texts, picture and values.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Engine.Pictures;
using Viruzurive.PlayerView.SpellBook;

namespace Viruzurive.Tests.PlayerView.SpellBook;

internal sealed record SpellBookSample(string id, SpellSrc.SpellType spellType, int level) : ISpellBookSpellModel
{
    /// <summary>
    /// Replaces the init-only property of the record, so the level can rise during a test. It
    /// counts in equality and hash code, which change with it.
    /// </summary>
    public int level { get; set; } = level;
    public string locString => "";
    public string locDescString => "";
    public int fire => 0;
    public int air => 0;
    public int earth => 0;
    public int water => 0;
    public Sprite? spellSprite => null;

    public void ApplyLevel() { }

    public string GetTitle() => id;

    public string GetDescription() => "";

    public string GetUpgradeDescription() => "";

    public string GetDescriptionWithPrice() => "";

    public int GetMaximumLevel() => 3;

    public int GetSpellUpgradeValue(int level) => 0;

    public void Release() { }
}
