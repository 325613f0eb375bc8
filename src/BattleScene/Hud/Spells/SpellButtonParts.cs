/*
 * Builds the objects that both templates of spell buttons share and offers them as read-only
 * properties. The constructor does all the work: it makes the input, the body with its icon and
 * covers, the lights if asked for, and the pill with four costs. SpellButtonTemplate finds Body,
 * Glow, Dim and Flash by these names, so they can't be renamed here alone.
 */
using Viruzurive.BattleView.Touch;

namespace Viruzurive.BattleScene.Hud.Spells;

/// <summary>What is seen of a spell's button: the round icon, and the price on a pill over its lower rim.</summary>
internal sealed class SpellButtonParts
{
    public const float Size = 64;

    /// <summary>
    /// The pill hangs 10 below the button and is 22 high, so 12 of it cover the lower rim.
    /// </summary>
    private const float PillHeight = 22,
        PillDrop = -10;

    /// <param name="flashes">Whether the button has the lights that flash when the spell is cast.</param>
    public SpellButtonParts(Transform? parent, bool flashes)
    {
        top = new("Spell", parent, rectangle: true);
        top.rectangle.Pin(Vector2.Zero, Vector2.Zero, new(Size));
        top.Add<TouchArea>();
        input = top.Add(new InputTrigger { holdEnabled = true });
        body = Centred(top.transform, "Body");
        glow = Centred(body, "Glow").sceneObject.Add(new Image { sprite = top.world.Picture("hud/spell/chosen"), alpha = 0 });
        icon = Centred(body, "Icon").sceneObject.Add<Image>();
        // With lights, the cover starts at the alpha that the DEFAULT clip gives it. The plain
        // template hands it to nobody, so there it starts unseen.
        dim = Centred(body, "Dim").sceneObject.Add(new Image { sprite = top.world.Picture("hud/spell/dim"), alpha = flashes ? .5f : 0 });
        far = Cover("far");
        busy = Cover("dim");
        Transform? lights = flashes ? Centred(top.transform, "Flash") : null;

        Image pill = top.transform.AddPicture("hud/cost", PillHeight, PillHeight, "Cost");
        pill.rectangle.Pin(new(.5f, 0), new(0, PillDrop), new(PillHeight));
        pill.sceneObject.Add(
            new Row
            {
                margins = new(4, 0),
                gap = 1,
                alignment = new(.5f),
                growsWide = true,
                fillsAcross = false,
                leastSize = new(0, PillHeight),
            }
        );
        // The order of these calls is the order of the costs on the pill. The wind's pictures go
        // by the name of air.
        fire = AddCost("fire", new(1, .55f, .3f, 1));
        wind = AddCost("air", new(.8f, .95f, 1, 1));
        earth = AddCost("earth", new(.75f, 1, .4f, 1));
        water = AddCost("water", new(.4f, .7f, 1, 1));

        Image Cover(string picture) =>
            Centred(body, picture).sceneObject.Add(new Image { sprite = top.world.Picture("hud/spell/" + picture), alpha = 0 });

        SpellCostView AddCost(string element, Vector4 light)
        {
            Row cost = pill.transform.AddRow(1, element);
            (cost.growsWide, cost.growsHigh, cost.fillsAcross, cost.alignment) = (true, true, false, new(.5f));
            Image sign = cost.transform.AddIcon(element, "/small");
            Label number = cost.transform.AddText(HudStyles.Cost, align: new(.5f));
            // Without lights the view gets no flash, and its Activation stays null.
            if (lights is null)
                return new(sign, number);
            SceneObject flash = Centred(lights, element).sceneObject;
            flash.Add(new Image { sprite = top.world.Picture("hud/spell/chosen"), color = light });
            // A flash is seen only when its own object is active and the Flash group above it is
            // faded in by a clip.
            flash.active = false;
            return new(sign, number, flash);
        }
    }

    public SceneObject top { get; }
    public RectTransform body { get; }
    public InputTrigger input { get; }
    public Image icon { get; }
    public Image glow { get; }
    public Image dim { get; }
    public Image far { get; }
    public Image busy { get; }
    public SpellCostView wind { get; }
    public SpellCostView earth { get; }
    public SpellCostView fire { get; }
    public SpellCostView water { get; }

    private static RectTransform Centred(Transform parent, string name) => parent.AddPlace(name).Pin(new(.5f), Vector2.Zero, new(Size));
}
