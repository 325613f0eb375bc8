using Viruzurive.BattleScene.Hud;
using Viruzurive.BattleScene.Hud.Results;
using Viruzurive.BattleView.Touch;
using Viruzurive.Core.Effects;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleScene.Banners;

/// <summary>Holds the banners, sees that only one is shown at a time, and covers the screen while one waits for a tap.</summary>
public sealed class NotificationHelper : ComponentUnderProfiler
{
    private static readonly ShowerThrow stars =
            new(14, 760, Fall: 900, Seconds: 1.1f)
            {
                Spread = 230,
                Drag = .9f,
                Width = 120,
            },
        glints =
            new(30, 900, Fall: 300, Seconds: .8f, Over: .12f)
            {
                Size = 1.1f,
                Drag = 1.6f,
                IsLight = true,
            };

    private int lockCounter;
    private Action? onClickFullScreenTriggerTouch;
    private Action? onClickFullScreenTriggerTap;

    public required NotificationVersus versus { get; init; }
    public required NotificationTall tall { get; init; }

    /// <summary>The banner that says whose turn it is, or who has fallen.</summary>
    public required NotificationShort @short { get; init; }

    /// <summary>The banner for messages to the player.</summary>
    public required NotificationShort shortCenter { get; init; }
    public required NotificationRound round { get; init; }
    public required NotificationWithAnimation victory { get; init; }
    public required NotificationBase defeat { get; init; }
    public required NotificationNewWave newWave { get; init; }
    public required NotificationModifier modifier { get; init; }
    public required ZoneChooseUI zoneChoose { get; init; }
    public required UiVictoryPopup victoryPopup { get; init; }

    /// <summary>Flies up behind the announcement of a victory.</summary>
    public required Shower sparks { get; init; }
    public required InputTrigger notification_input_cover { get; init; }

    public bool inputCover
    {
        get => notification_input_cover.sceneObject.active;
        set => notification_input_cover.sceneObject.active = value;
    }
    public bool IsLockCounter => lockCounter > 0;

    public void StrikeSparks()
    {
        sparks.Throw(world.Picture("mark/star"), stars, Vector2.Zero);
        sparks.Throw(world.Picture("mark/spark"), glints, Vector2.Zero);
    }

    public void IncreaseLockCounter() => lockCounter++;

    public void DecreaseLockCounter() => lockCounter--;

    /// <summary>Covers the screen, and calls back at the first touch anywhere.</summary>
    public void StartFullScreenTrigger(Action callback) => Cover(callback, null);

    /// <summary>Covers the screen, and calls back at the first whole tap anywhere.</summary>
    public void StartFullScreenTriggerTap(Action callback) => Cover(null, callback);

    public void StopFullScreenTrigger()
    {
        inputCover = false;
        (onClickFullScreenTriggerTouch, onClickFullScreenTriggerTap) = (null, null);
    }

    protected override void Created()
    {
        notification_input_cover.EventTapBegin += (_, _) => Answer(onClickFullScreenTriggerTouch);
        notification_input_cover.EventTap += _ => Answer(onClickFullScreenTriggerTap);
        inputCover = false;
    }

    protected override void Frame()
    {
        if ((onClickFullScreenTriggerTouch ?? onClickFullScreenTriggerTap) is { } answered && world.TakeAnswerIn(null))
            Answer(answered);
    }

    private void Cover(Action? touched, Action? tapped)
    {
        transform.SetAsLastSibling();
        (onClickFullScreenTriggerTouch, onClickFullScreenTriggerTap) = (touched, tapped);
        inputCover = true;
    }

    // Without a callback for touches the cover stays, since the touch may still become a tap.
    private void Answer(Action? callback)
    {
        if (callback is null)
            return;
        StopFullScreenTrigger();
        callback();
    }
}
