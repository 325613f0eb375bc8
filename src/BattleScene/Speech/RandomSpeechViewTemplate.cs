/*
 * Builds the place at the lower right of the screen where a remark appears: an outer object with
 * the view, and inside it an item with the portrait and the bubble. The view switches the item off
 * while its own object stays on. Build makes the parts first, because both views take them only at
 * creation.
 */
namespace Viruzurive.BattleScene.Speech;

/// <summary>The template of remarks at the right edge of the screen: the speaker stands below, the words above his head.</summary>
internal static class RandomSpeechViewTemplate
{
    private const float Portrait = 64,
        Width = 250;
    private const float PointWidth = 30,
        PointHeight = 4;

    private static readonly Vector2 corner = new(1, 0);

    public static RandomSpeechView Build(Transform root)
    {
        SceneObject top = root.AddPlace("RandomSpeechView").Pin(corner, new(-16, 96), new(Width, Portrait)).sceneObject;
        SceneObject item = top.transform.AddPlace("Item").Pin(corner, Vector2.Zero, new(Width, Portrait)).sceneObject;
        CanvasGroup canvas = item.Add(new CanvasGroup { fadesAsOne = true });
        RectTransform speaker = item.transform.AddPlace("Speaker").Pin(corner, Vector2.Zero, new(Portrait));
        Image ours = speaker.AddPicture("portrait/ours"),
            theirs = speaker.AddPicture("portrait/theirs"),
            icon = speaker.AddPlace("Icon", Portrait, Portrait).sceneObject.Add<Image>();
        foreach (Image part in (Image[])[ours, theirs, icon])
            part.rectangle.Pin(new(.5f), Vector2.Zero, new(Portrait));

        Image bubble = item.transform.AddPicture("window/speech", Width, 50, "Bubble");
        // Pinned by its lower corner, so a longer text makes the bubble grow upward and the gap of
        // 8 above the portrait stays.
        bubble.rectangle.Pin(corner, new(0, Portrait + 8), new(Width, 50));
        bubble.sceneObject.Add(new Column { margins = new(16, 10), growsHigh = true });
        Label text = bubble.transform.AddText(TextStyles.Body, align: new(.5f), wraps: true);
        Image point = item.transform.AddPicture("window/speech/point", PointWidth, PointHeight);
        // Centres the point over the portrait: (30 - 64) / 2 = -17 is its right edge, so its
        // middle lies at -32. Its top is at 68 + 4 = 72, where the bubble begins.
        point.rectangle.Pin(corner, new((PointWidth - Portrait) / 2, Portrait + 8 - PointHeight), new(PointWidth, PointHeight));

        RandomSpeechItemView view = item.Add(
            new RandomSpeechItemView
            {
                bubble = bubble.rectangle,
                icon = icon,
                text = text,
                canvas = canvas,
                ours = ours.sceneObject,
                theirs = theirs.sceneObject,
            }
        );
        return top.Add(new RandomSpeechView { item = view });
    }
}
