using Viruzurive.Engine.Text;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.Core.Dialogs;

public sealed class WaitDialog : Widget, IWaitDialog
{
    private const float StepDegrees = -2;
    private const float StepSeconds = .05f;

    private Tween? currentTweener;

    /// <summary>Turns while it is open.</summary>
    public required RectTransform activeElement { get; init; }
    /// <summary>Seen only when somebody says what is waited for.</summary>
    public required LocalizedText additionalMessage { get; init; }

    public bool isOpened => state != State.Closed;

    /// <summary>Callers close it and open it again in one call: then it comes back.</summary>
    public override void Open() => WhenFree(base.Open);

    public void OpenWith(string descriptionId) => WhenFree(() =>
    {
        additionalMessage.sceneObject.active = true;
        additionalMessage.key = descriptionId;
        base.Open();
    });

    public override void Close()
    {
        WhenFree(null);
        base.Close();
    }

    protected override void OnBecameActive()
    {
        currentTweener?.Kill();
        activeElement.localRotation = 0;
        currentTweener = world.tweens.To(() => activeElement.localRotation, turn => activeElement.localRotation = turn, StepDegrees, StepSeconds)
            .Ease(Easing.Linear).Loops(Tween.Endless, LoopKind.Incremental).For(this);
    }

    protected override void OnBecameInactive()
    {
        additionalMessage.sceneObject.active = false;
        currentTweener?.Kill();
        currentTweener = null;
    }
}
