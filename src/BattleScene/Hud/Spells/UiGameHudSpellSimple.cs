namespace Viruzurive.BattleScene.Hud.Spells;

/// <summary>Stands in until the full button is loaded: no tooltip, no animations.</summary>
public sealed class UiGameHudSpellSimple : HudSpellButton
{
    public override void Refresh()
    {
        base.Refresh();
        if (spell is { isUserControlled: true })
            SetGrayscaleEffectAmount(isUsed);
    }

    public override void ActivateState(HudSpellState state) { }
}
