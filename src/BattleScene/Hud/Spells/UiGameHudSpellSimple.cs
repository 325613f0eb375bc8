namespace Viruzurive.BattleScene.Hud.Spells;

/// <summary>A simple spell button without tooltip or animations. It stands in until the full button is loaded.</summary>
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
