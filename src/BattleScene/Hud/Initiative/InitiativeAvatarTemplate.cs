/*
 * Builds an avatar for the initiative bar, from its frame, icons and health bar up to the
 * component that drives them. Make puts the pictures on one object and hands them to a new
 * UiGameHudInitiativeAvatar, together with the thresholds, colours and sprites that its UpdateView
 * reads. Centred and Below only place a picture and keep the size it came with.
 */
using Viruzurive.BattleView.Touch;

namespace Viruzurive.BattleScene.Hud.Initiative;

/// <summary>The avatars in the order of turns, in two sizes: a large one for the active unit, small ones for the next.</summary>
internal static class InitiativeAvatarTemplate
{
    /// <summary>
    /// InitiativeParts computes its slots from these sizes too, so a change here also moves the
    /// places in the bar.
    /// </summary>
    public const float BigSize = 64,
        SmallSize = 44;

    /// <summary>
    /// The bounds belong to bars of 3, 4, 5 and 6 parts: a maximum health of 90 gets 3 parts, 91
    /// gets 4, and 200 gets 6. They must ascend, since the first bound that is high enough is
    /// taken, and the last one catches whatever is left.
    /// </summary>
    private static readonly int[] healthBounds = [90, 130, 180, int.MaxValue];

    public static UiGameHudInitiativeAvatar Make(Transform root, bool isBig) =>
        Assembly
            .Run(() =>
            {
                float size = isBig ? BigSize : SmallSize;
                // The suffixes run opposite ways: among the frames the small size is marked, among
                // the health bars the big one.
                string frame = isBig ? "" : "/small",
                    bar = isBig ? "/big" : "";
                SceneObject top = root.AddPlace("Avatar").Pin(new(.5f), Vector2.Zero, new(size)).sceneObject;
                top.Add<TouchArea>();
                top.Add(new CanvasGroup { fadesAsOne = true });
                Image ours = Centred(top.transform.AddPicture("portrait/ours" + frame)),
                    theirs = Centred(top.transform.AddPicture("portrait/theirs" + frame));
                Image icon = Centred(top.transform.AddPlace("icon", size, size).sceneObject.Add<Image>());
                Image skull = Centred(top.transform.AddIcon("skull", isBig ? "/large" : ""));
                Image empty = Below(top.transform.AddPicture("hud/health/3" + bar, name: "Empty")),
                    full = Below(top.transform.AddPicture("hud/health/3" + bar, name: "Full"));
                // UpdateView gives the two bars shares that add up to 1, so this one fills from
                // the right to take up what the full bar leaves.
                empty.fillOrigin = FillOrigin.Right;
                Image awaited = top.transform.AddIcon("hourglass", "/small", "Awaited");
                awaited.rectangle.Pin(new(1, 1), new(6, 4), awaited.rectangle.sizeDelta);
                // Values and colors are matched by index, as are barValues and bars, so the arrays
                // of each pair must stay equally long, and values must descend.
                top.Add(
                    new UiGameHudInitiativeAvatar
                    {
                        icon = icon,
                        full = full,
                        empties = empty,
                        bgAlly = ours.sceneObject,
                        bgEnemy = theirs.sceneObject,
                        skull = skull.sceneObject,
                        awaited = awaited.sceneObject,
                        input = top.Add(new InputTrigger { holdEnabled = true, doubleClickEnabled = true }),
                        values = [60, 30, 0],
                        colors = [new(.49f, .8f, .33f, 1), new(.96f, .76f, .25f, 1), new(.91f, .28f, .33f, 1)],
                        barValues = healthBounds,
                        bars = [.. Enumerable.Range(3, healthBounds.Length).Select(parts => top.world.Picture($"hud/health/{parts}{bar}"))],
                        freezeHpColor = new(.68f, .88f, 1, 1),
                        freezeHp = top.world.Picture("hud/health/frozen" + bar),
                    }
                );
                return top;
            })
            .Get<UiGameHudInitiativeAvatar>();

    private static Image Centred(Image image)
    {
        image.rectangle.Pin(new(.5f), Vector2.Zero, image.rectangle.sizeDelta);
        return image;
    }

    // The bar lies over the frame's lower rim.
    private static Image Below(Image bar)
    {
        bar.rectangle.Pin(new(.5f, 0), new(0, -5), bar.rectangle.sizeDelta);
        return bar;
    }
}
