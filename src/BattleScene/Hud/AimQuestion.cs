using System.Globalization;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.BattleScene.Controls;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Tweens;
using Control = Viruzurive.BattleScene.Controls.Control;

namespace Viruzurive.BattleScene.Hud;

/// <summary>
/// Asks above the field whom the chosen spell shall hit, for as long as it waits for its target. Otherwise it looks as if it had been cast.
/// </summary>
public sealed class AimQuestion : HudPart
{
    private const float Leap = 1.2f,
        LeapSeconds = .25f;

    private (Control? Control, int Change) asked;

    public required SceneObject slip { get; init; }
    public required Label text { get; init; }
    public required Button endButton { get; init; }

    /// <summary>Says at the button that ends the turn that the spell hasn't been cast.</summary>
    public void Remind(Spell spell)
    {
        world.keyboard.hints?.Show(endButton, new(Write("ui/aim_waits", spell), Localization.Loc("ui/aim_waits_hint")));
        Stress();
    }

    protected override void Created() => slip.active = false;

    protected override void LateFrame()
    {
        Control? control = SceneManager.Context?.control;
        if (asked == (control, control?.changes ?? 0))
            return;
        asked = (control, control?.changes ?? 0);
        world.keyboard.hints?.Hide(endButton);
        Spell? spell = (control as ControlPlayer)?.waiting;
        slip.active = spell is not null;
        if (spell is null)
            return;
        bool isForSomebody = control!.targets.Any(static cell => cell.unit is not null);
        text.text = Write(isForSomebody ? "ui/aim_whom" : "ui/aim_where", spell);
        Stress();
    }

    private static string Write(string key, Spell spell) =>
        string.Format(CultureInfo.InvariantCulture, Localization.Loc(key), Localization.Loc(spell.locId, Localization.Dir.skill));

    private void Stress()
    {
        world.tweens.Kill(this);
        slip.transform.localScale = new(Leap, Leap, 1);
        world
            .tweens.To(() => slip.transform.localScale, scale => slip.transform.localScale = scale, Vector3.One, LeapSeconds)
            .Ease(Easing.OutCubic)
            .For(this);
    }
}
