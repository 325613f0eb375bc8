using Viruzurive.Engine.Pointers;
using Viruzurive.Player.Lessons;
using Viruzurive.PlayerView.Hints;

namespace Viruzurive.Metagame.Lessons.Messages;

/// <summary>A window in which somebody explains something.</summary>
public abstract class TutorialMessage : Widget
{
    private static readonly Dictionary<TutorialMessageAnchor, Vector2> points = new()
    {
        [TutorialMessageAnchor.LeftTop] = new(0, 1),
        [TutorialMessageAnchor.LeftMiddle] = new(0, .5f),
        [TutorialMessageAnchor.LeftBottom] = new(0, 0),
        [TutorialMessageAnchor.CenterTop] = new(.5f, 1),
        [TutorialMessageAnchor.CenterMiddle] = new(.5f, .5f),
        [TutorialMessageAnchor.CenterBottom] = new(.5f, 0),
        [TutorialMessageAnchor.RightTop] = new(1, 1),
        [TutorialMessageAnchor.RightMiddle] = new(1, .5f),
        [TutorialMessageAnchor.RightBottom] = new(1, 0),
    };

    private Routine? pendingOpening;

    /// <summary>The part of the window that each step places on the screen.</summary>
    public required RectTransform workingArea { get; init; }

    public override bool answersAtOnce => true;

    protected ITutorialHighlight? highlight { get; private set; }

    public void SetTutorialHighlight(ITutorialHighlight highlight) => this.highlight = highlight;

    public void ShowAligned(string content, TutorialMessageAnchor anchor, Vector2 offset, float startDelay)
    {
        SetupContent(content);
        SetAlign(anchor, offset);
        pendingOpening?.Stop();
        pendingOpening = StartRoutine(OpenDelayed(startDelay));
    }

    /// <summary>Closes without an animation, since the next step may open the window again at once.</summary>
    public override void Close()
    {
        CloseInstantly();
        pendingOpening?.Stop();
        pendingOpening = null;
    }

    /// <summary>Prepares the window, once, when the lessons have been loaded.</summary>
    public virtual void Configure(IGameServicesProvider services) { }

    public abstract void SetupContent(string content);

    public virtual void OnTutorialStepStarted() { }

    public virtual void SetAlign(TutorialMessageAnchor anchor, Vector2 offset)
    {
        if (anchor == TutorialMessageAnchor.None)
            return;
        workingArea.anchorMin = workingArea.anchorMax = points[anchor];
        workingArea.anchoredPosition = offset;
    }

    private IEnumerator OpenDelayed(float startDelay)
    {
        OnTutorialStepStarted();
        if (startDelay > 0)
            yield return Wait.Seconds(startDelay);
        pendingOpening = null;
        Open();
    }
}

/// <summary>A message that covers the screen and closes with a click.</summary>
public abstract class TutorialPopup : TutorialMessage, IPointerClickHandler
{
    public void PointerClicked(PointerEventData data)
    {
        // The second half of a double click was meant for the words before, whose place these have taken.
        if (data.isPrimary && !data.isSecondHalf)
            OnPointerClick(data);
    }

    protected virtual void OnPointerClick(PointerEventData data) => Close();

    protected override void Created()
    {
        base.Created();
        sceneObject.rectangle.pivot = new(.5f);
        sceneObject.rectangle.Stretch();
    }
}
