using Viruzurive.Engine.Tweens;

namespace Viruzurive.Core.Dialogs;

public sealed class WaitDialog : Widget, IWaitDialog
{
    private const float StepDegrees = -2;
    private const float StepSeconds = .05f;

    /// <summary>How long the dialog blocks all touches before it is seen. Shorter waits show nothing.</summary>
    private const float SecondsUnseen = .25f;

    private Tween? currentTweener;
    private Routine? appearance;
    private bool isSeen;

    /// <summary>The object that contains all visible parts of the dialog.</summary>
    public required SceneObject frame { get; init; }

    /// <summary>The sign that turns while the dialog is open.</summary>
    public required RectTransform activeElement { get; init; }

    /// <summary>The line that says what the player waits for; hidden when nothing is given.</summary>
    public required LocalizedText additionalMessage { get; init; }

    public bool isOpened => state != State.Closed;
    public override bool fadeBack => isSeen && base.fadeBack;

    /// <summary>Opens the dialog, also when it is still closing: callers may close it and open it again in one call.</summary>
    public override void Open() => WhenFree(Begin);

    public void OpenWith(string descriptionId) =>
        WhenFree(() =>
        {
            additionalMessage.sceneObject.active = true;
            additionalMessage.key = descriptionId;
            Begin();
        });

    public override void Close()
    {
        WhenFree(null);
        appearance?.Stop();
        if (isSeen)
            base.Close();
        else
            CloseInstantly();
    }

    protected override void OnBecameActive()
    {
        currentTweener?.Kill();
        activeElement.localRotation = 0;
        currentTweener = world
            .tweens.To(() => activeElement.localRotation, turn => activeElement.localRotation = turn, StepDegrees, StepSeconds)
            .Ease(Easing.Linear)
            .Loops(Tween.Endless, LoopKind.Incremental)
            .For(this);
    }

    protected override void OnBecameInactive()
    {
        additionalMessage.sceneObject.active = false;
        currentTweener?.Kill();
        currentTweener = null;
    }

    private void Begin()
    {
        if (state != State.Closed)
            return;
        Appear(false);
        base.Open();
        appearance = this.ExecuteAfterSeconds(SecondsUnseen, () =>
        {
            Appear(true);
            UIManager.main.Arrange();
        });
    }

    private void Appear(bool seen) => isSeen = frame.active = seen;
}
