using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Casts.Critical;

namespace Viruzurive.BattleScene.Hud;

public sealed partial class UiGameHud
{
    /// <summary>Shows critical strikes over the whole screen.</summary>
    public required UiGameHudVideo specialPlayer { get; init; }

    /// <param name="middle">Called while the field is hidden.</param>
    public IEnumerator ShowSpecialSpell(Spell spell, Unit unit, GroundCell? cell, Command scenario, Action? middle) =>
        specialPlayer.ShowSpecialSpell(spell, unit, middle);
}
