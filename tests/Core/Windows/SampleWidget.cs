/*
 * A widget for window tests that adds a line to a list when it is covered, uncovered, activated or
 * deactivated. Make builds the object with its CanvasGroup and an inner window, and turns its
 * flags into the widget's settings. Tests can give several widgets one list and so read the order
 * of events across windows.
 */
namespace Viruzurive.Tests.Core.Windows;

/// <summary>A window that writes down what it is told.</summary>
internal sealed class SampleWidget : Widget
{
    public required List<string> Heard { get; init; }

    public bool IsWholeScreen { get; set; }
    public override bool isScreen => IsWholeScreen;
    public CanvasGroup Group => Get<CanvasGroup>();
    public bool IsSeen => Group.alpha > 0;

    public static SampleWidget Make(
        Transform canvas,
        string name,
        List<string> heard,
        bool animated = false,
        bool single = false,
        bool fades = false,
        bool bornVisible = false,
        bool ignoresBack = false,
        bool isRemark = false
    )
    {
        SampleWidget? made = null;
        // The parts are put together inside Assembly.Run, and the widget comes out through the
        // captured variable. This relies on Run calling back before it returns.
        Assembly.Run(() =>
        {
            SceneObject top = new(name, canvas, rectangle: true);
            top.rectangle.Stretch();
            top.Add<CanvasGroup>();
            SceneObject window = new("Window", top.transform, rectangle: true);
            window.rectangle.sizeDelta = new(400, 200);
            window.Add<TouchArea>();
            // The flag fades sets two things: the background darkens and a click on it closes the
            // window. Only an animated widget gets a CanvasGroup on its inner window, apart from
            // the one on top that Group reads.
            made = top.Add(
                new SampleWidget
                {
                    Heard = heard,
                    bornVisible = bornVisible,
                    showInSingleMode = single,
                    fadeBackground = fades,
                    ignoreBackButton = ignoresBack,
                    closeOnBackground = fades,
                    isRemark = isRemark,
                    animatedPart = animated ? window.Add<CanvasGroup>() : null,
                }
            );
            return top;
        });
        return made!;
    }

    public override void MoveBackground() => Heard.Add($"{sceneObject.name} covered");

    public override void MoveForeground() => Heard.Add($"{sceneObject.name} uncovered");

    protected override void OnBecameActive() => Heard.Add($"{sceneObject.name} active");

    protected override void OnBecameInactive()
    {
        // Deactivation before the first frame belongs to the building of the window and would only
        // clutter the list.
        if (sceneObject.world.time.frame > 0)
            Heard.Add($"{sceneObject.name} inactive");
    }
}
