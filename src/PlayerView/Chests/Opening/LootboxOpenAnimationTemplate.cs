/*
 * Builds the objects of the chest window in code and wires them into LootboxOpenAnimationView.
 * Under the top lie a dark ground and the Scene, which holds the chest, its lights, the shower,
 * the panels for the things and the Animator. Clips find their targets by path from the Scene,
 * such as "Chest/Body/Lock/Latch", so nesting counts as much as names do. Build makes the tree,
 * while AddThing, AddPiece and AddLight make the parts that recur.
 */
using Viruzurive.Core.Effects;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.PlayerView.Chests.Opening;

/// <summary>The window of an opening chest. The names of its objects are those that the clips use.</summary>
internal sealed class LootboxOpenAnimationTemplate : ViewTemplate<LootboxOpenAnimationView>
{
    /// <summary>
    /// The icon leaves 18 units of the frame free on each side: (136 - 100) / 2.
    /// </summary>
    private const float FrameSize = 136,
        IconSize = 100;

    private static readonly Vector2 middle = new(.5f);

    public override string path => "Metagame/UI/LootboxOpenAnimation";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("LootboxOpenAnimation", parent, rectangle: true);
        top.rectangle.Stretch();
        top.Add<CanvasGroup>();
        top.Add<TouchArea>();
        SceneObject night = top.transform.AddPlace("Night").Stretch().sceneObject;
        night.Add(new ColorFill { color = Tint.Parse("#1C1232").ToVector4() with { W = .9f } });
        // The size is fixed and the place is the middle, so the numbers below don't depend on the
        // size of the window.
        RectTransform scene = top.transform.AddPlace("Scene").Pin(middle, Vector2.Zero, new(960, 720));
        // Measured from the middle of the Scene, unlike the mouth in ChestThrow, which is measured
        // from the chest's foot and scaled with the shower.
        Vector2 mouth = new(0, ChestPieces.Mouth);
        Image glow = AddLight(scene, "Glow", "glow", mouth, 900),
            rays = AddLight(scene, "Rays", "rays", mouth, 560);
        RectTransform chest = scene.AddPlace("Chest").Pin(middle, new(0, ChestPieces.Floor), new(ChestPieces.Width, 2));
        chest.localScale = new(ChestPieces.Scale);
        // Lets a clip fade the chest with all its pieces at once.
        chest.sceneObject.Add<CanvasGroup>();
        AddLight(chest, "Shadow", "shadow", new(0, -2), 280, 44);
        // The clips move, grow and turn the Body. The shadow lies beside it and not within it, so
        // it doesn't leave the ground when the chest hops.
        RectTransform body = chest.AddPlace("Body").Pin(middle, Vector2.Zero, new(ChestPieces.Width, 2));
        // The opening and the box have their pivot at the bottom, so when a clip grows the opening
        // from a height of zero, its lower edge stays at the rim. The lid and the latch turn about
        // their middle.
        LentPicture open = AddPiece(body, "Open", new(0, ChestPieces.Rim - 24), new(.5f, 0), ChestPieces.OpenHeight),
            box = AddPiece(body, "Box", new(0, ChestPieces.Rim - 128), new(.5f, 0), ChestPieces.BoxHeight),
            lid = AddPiece(body, "Lid", new(0, ChestPieces.LidHeight), middle, ChestPieces.LidPictureHeight);
        // Two places, one in the other: ChestStage sets the Lock to where this chest has its
        // latch, and the clips move the Latch from there. Thus one clip fits chests with different
        // latches.
        RectTransform latchPlace = body.AddPlace("Lock").Pin(middle, Vector2.Zero, new(2));
        LentPicture latch = AddPiece(latchPlace, "Latch", Vector2.Zero, middle, 88, 88);
        // Has the floor and scale of the chest, so that the places in ChestThrow fit it. It lies
        // outside the Chest, so what flies about stays visible when the chest fades out.
        RectTransform air = scene.AddPlace("Shower").Pin(middle, new(0, ChestPieces.Floor), new(2));
        air.localScale = new(ChestPieces.Scale);
        Shower shower = air.sceneObject.Add<Shower>();
        Image flash = AddLight(scene, "Flash", "glow", mouth, 256),
            ring = AddLight(scene, "Ring", "ring", mouth, 256);
        // As many panels as a chest can ever show, numbered from 1 as in the clips.
        LootboxItemPanel[] things = [.. Enumerable.Range(1, ChestOpenings.MostPlaces).Select(number => AddThing(scene, $"Thing {number}"))];
        Label hint = scene.AddText(TextStyles.OnPicture, "ui/ID_TAP_TO_CONTINUE", middle, name: "Hint");
        hint.rectangle.Pin(middle, new(0, 326), new(500, 30));
        // The stage and the events look for the Animator on their own object, so all three must
        // sit on the Scene.
        Animator animator = scene.sceneObject.Add<Animator>();
        ChestStage stage = scene.sceneObject.Add(
            new ChestStage
            {
                box = box,
                lid = lid,
                open = open,
                latch = latch,
                latchPlace = latchPlace,
                shower = shower,
                lights = [glow, rays, ring],
                turning = [rays.rectangle, .. things.Select(thing => thing.rays.rectangle)],
            }
        );
        top.Add(
            new LootboxOpenAnimationView
            {
                bornVisible = false,
                itemsPanels = things,
                openAnimator = animator,
                stage = stage,
                animationEvents = scene.sceneObject.Add<LootboxOpenAnimationEvents>(),
            }
        );
        return top;
    }

    private static LootboxItemPanel AddThing(Transform scene, string name)
    {
        // All panels get the same place here.
        RectTransform place = scene.AddPlace(name).Pin(middle, new(0, ChestShow.PanelHeight), new(ChestShow.PanelWidth, FrameSize));
        Image rays = AddLight(place, "Rays", "rays", Vector2.Zero, 360),
            shine = AddLight(place, "Shine", "glow", Vector2.Zero, 270);
        Image frame = place.AddPlace("Frame").Pin(middle, Vector2.Zero, new(FrameSize)).sceneObject.Add(new Image { blocksPointer = true });
        // Icon and frame get no picture here; LootboxItemPanel hands both images to the renderer
        // of the thing.
        Image icon = place.AddPlace("Icon").Pin(middle, new(0, 1), new(IconSize)).sceneObject.Add<Image>();
        Label amount = frame.transform.AddBadge("Amount"),
            title = place.AddText(
                TextStyles.OnPicture with
                {
                    Size = 16,
                    LineHeight = 1.1f,
                },
                align: new(.5f, 1),
                wraps: true,
                name: "Name"
            );
        title.rectangle.Pin(new(.5f, 0), new(0, -50), new(ChestShow.PanelWidth + 8, 44));
        // No reference is kept, so this light can be reached only by its name.
        AddLight(place, "Blink", "glow", Vector2.Zero, 230);
        // The tooltip's lower edge is set 6 units above the middle of the panel's upper edge.
        ThingTooltip tooltip = place.sceneObject.Add(
            new ThingTooltip
            {
                disabledHold = true, // a click tells more
                tooltipAlign = new(.5f, 1),
                tooltipPivot = new(.5f, 0),
                tooltipOffset = new(0, 6),
            }
        );
        return place.sceneObject.Add(
            new LootboxItemPanel
            {
                tooltip = tooltip,
                receivedAmount = amount,
                icon = icon,
                frame = frame,
                itemName = title.Get<LocalizedText>(),
                shine = shine,
                rays = rays,
            }
        );
    }

    /// <summary>
    /// Leaves the piece without a picture, since that depends on the chest; ChestStage.PutOn shows
    /// it.
    /// </summary>
    private static LentPicture AddPiece(
        Transform parent,
        string name,
        Vector2 at,
        Vector2 pivot,
        float height,
        float width = ChestPieces.Width
    )
    {
        RectTransform place = parent.AddPlace(name).Pin(middle, at, new(width, height));
        place.pivot = pivot;
        place.sceneObject.Add<Image>();
        return place.sceneObject.Add<LentPicture>();
    }

    /// <summary>
    /// Square unless a height is given: the glow is 900 by 900, the shadow 280 by 44. The picture
    /// is the same for all chests, so it is shown at once, and ChestStage.Clear doesn't release it.
    /// </summary>
    private static Image AddLight(Transform parent, string name, string picture, Vector2 at, float width, float? height = null)
    {
        RectTransform place = parent.AddPlace(name).Pin(middle, at, new(width, height ?? width));
        Image light = place.sceneObject.Add<Image>();
        place.sceneObject.Add<LentPicture>().Show($"{ChestStage.Folder}/{picture}");
        return light;
    }
}
