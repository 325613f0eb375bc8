/*
 * Builds the scene objects of the story window and hands them to a ComicsView on the top object. A
 * black picture is stretched over the whole area, and a smaller window inside it holds the page;
 * the caption, the sign to go on and the skip button are children of the top, beside that window.
 * The view is added last, because its properties need the finished parts. It is born hidden and
 * appears when ComicsController.Show opens it.
 */
using Viruzurive.Core.Windows.Texts;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.PlayerView.Messages.Comics;

/// <summary>The window of a story, with black bars above and below the picture. The words stand in the lower bar.</summary>
internal sealed class ComicsWidgetTemplate : ViewTemplate<ComicsView>
{
    private const float Above = 28,
        Below = 132;

    public override string path => "Metagame/UI/Prefabs/ComicsWidget";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("ComicsWidget", parent, rectangle: true);
        top.rectangle.Stretch();
        Image black = top.transform.AddPicture("solid", name: "Black");
        (black.color, black.blocksPointer) = (new(.055f, .035f, .07f, 1), true);
        black.rectangle.Stretch();
        RectTransform window = top.transform.AddPlace("Window").Stretch(0, Below, 0, Above);
        window.sceneObject.Add<Viewport>();
        Image page = window.AddPlace("Page").sceneObject.Add<Image>();
        page.rectangle.Pin(new(.5f), Vector2.Zero, new(1280, 560));

        Label words = top.transform.AddText(
            TextStyles.Heading with
            {
                Size = 26,
                Colour = Tint.Parse("#F6E7C6"),
            },
            align: new(.5f),
            wraps: true,
            name: "Caption"
        );
        // The height is 132 - 40 = 92, and with the offset of 26 that makes 118, so the words stay
        // inside the lower bar.
        words.rectangle.Pin(new(.5f, 0), new(0, 26), new(860, Below - 40));
        // With .25 s for a character and .028 s between two, about nine are fading in at the same
        // moment.
        TextFadingEffect caption = words.sceneObject.Add(
            new TextFadingEffect { characterFadeInTime = .25f, timeBetweenCharacters = .028f }
        );
        Image goOn = top.transform.AddPicture("lesson/next", name: "GoOn");
        goOn.rectangle.Pin(new(.5f, 0), new(0, 12), goOn.rectangle.sizeDelta);
        Button close = top.transform.AddButton(ButtonKind.Second, "tutorial/ID_SKIP", name: "Skip");
        close.rectangle.Pin(new(1, 1), new(-14, -14), close.rectangle.sizeDelta);
        top.Add<CanvasGroup>();
        top.Add(
            new ComicsView
            {
                bornVisible = false,
                ignoreBackButton = true,
                mainViewParent = window,
                pageImage = page,
                caption = caption,
                continueTextGO = goOn.sceneObject,
                hideButton = close,
            }
        );
        return top;
    }
}
