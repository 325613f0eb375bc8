using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Sounds;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.BattleScene.Hud;

/// <summary>
/// Lets the button that ends the turn say why it is off, in the player's language. While it is on it bears a sandglass in place of the
/// lock.
/// </summary>
internal sealed class TurnEndHint : Component
{
    private const string Enemys = "ui/ID_ENEMY_TURN",
        Begins = "ui/ID_TURN_BEGINS",
        Ends = "ui/ID_TURN_ENDS";

    private const float Leap = 1.12f,
        LeapSeconds = .3f;

    private string reason = Enemys;

    public required SceneObject sandglass { get; init; }

    protected override void Created()
    {
        if (Localization.table is { } table)
            Listen(() => table.OnLanguageChanged += Write, () => table.OnLanguageChanged -= Write);
        Write();
    }

    protected override void LateFrame()
    {
        bool isOn = Get<Button>().interactable;
        string now = FindReason();
        if (now != reason)
        {
            reason = now;
            Write();
            if (now == Ends)
                world.keyboard.hints?.Show(Get<Button>(), Get<Button>().offReason!);
            else
                world.keyboard.hints?.Hide(Get<Button>());
        }
        if (isOn == sandglass.active)
            return;
        sandglass.active = isOn;
        // An open tooltip about the enemy's turn is no longer true.
        if (isOn)
            TooltipWidget.MakeInvisible();
    }

    /// <summary>Answers a press that doesn't count, so that nobody believes it to be on its way.</summary>
    public void Refuse()
    {
        GameService.AudioPlayer.PlaySound(NameAudioHelper.BattleUiInactiveSpell);
        world.tweens.Kill(this);
        transform.localScale = new(Leap, Leap, 1);
        world
            .tweens.To(() => transform.localScale, scale => transform.localScale = scale, Vector3.One, LeapSeconds)
            .Ease(Easing.OutCubic)
            .For(this);
    }

    private static string FindReason() =>
        SceneManager.Context switch
        {
            not null when SceneManager.Running.uiGameHud.isTurnEnding => Ends,
            { activeUnit: { team: { isPlayers: true } } } => Begins, // between two waves nobody has a team
            _ => Enemys,
        };

    private void Write() => Get<Button>().offReason = new(Localization.Loc(reason), Localization.Loc(reason + "_HINT"));
}
