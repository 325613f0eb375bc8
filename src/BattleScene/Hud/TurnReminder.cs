using System.Globalization;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleScene.Controls;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Tweens;
using Control = Viruzurive.BattleScene.Controls.Control;

namespace Viruzurive.BattleScene.Hud;

/// <summary>
/// Says above the field what the player can easily miss, for as long as it holds: a spell waits for its target, and otherwise looks as if it
/// had been cast; or luck has given a hero all steps back.
/// </summary>
public sealed class TurnReminder : HudPart
{
    private const float Leap = 1.2f,
        LeapSeconds = .25f;

    private (Control? Control, int Change) known;

    public required SceneObject slip { get; init; }
    public required Label text { get; init; }

    protected override void Created() => slip.active = false;

    protected override void LateFrame()
    {
        Control? control = SceneManager.Context?.control;
        if (known == (control, control?.changes ?? 0))
            return;
        known = (control, control?.changes ?? 0);
        string? news = control is ControlPlayer player ? FindNews(player) : null;
        slip.active = news is not null;
        if (news is null)
            return;
        text.text = news;
        Stress();
    }

    private static string? FindNews(ControlPlayer player)
    {
        if (player.waiting is { } spell)
            return Write(
                player.targets.Any(static cell => cell.unit is not null) ? "ui/aim_whom" : "ui/aim_where",
                Localization.Loc(spell.locId, Localization.Dir.skill)
            );
        return player.hasSecondWind
            ? Write("ui/second_wind", Localization.Loc(GameService.HeroManager.GetShortNameId(player.unit.hero)))
            : null;
    }

    private static string Write(string key, string name) => string.Format(CultureInfo.InvariantCulture, Localization.Loc(key), name);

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
