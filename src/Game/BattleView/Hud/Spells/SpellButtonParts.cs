/*
 * Builds the objects of one spell button and exposes those that change later. The touch area and
 * input sit on the top object; glow, icon and dim share the body, so they can be moved or scaled
 * together while the cost pill stays in place. The four costs are made by one local function, with
 * or without a flash.
 */
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Canvas.Layouts;
using Viruzurive.Engine.Objects;
using Viruzurive.Game.BattleView.Touch;
using Viruzurive.Game.Core.Windows.Kit;

namespace Viruzurive.Game.BattleView.Hud.Spells;

/// <summary>What is seen of a spell's button: the round icon, and the price on a pill over its lower rim.</summary>
internal sealed class SpellButtonParts
{
    /// <summary>
    /// The side of the square for the button and for each centred part, so they cover one another
    /// exactly.
    /// </summary>
    public const float Size = 56;

    private const float PillHeight = 20, PillDrop = -9;

    /// <param name="flashes">With the lights of a cast.</param>
    public SpellButtonParts(Transform? parent, bool flashes)
    {
        top = new("Spell", parent, rectangle: true);
        top.rectangle.Pin(Vector2.Zero, Vector2.Zero, new(Size));
        top.Add<TouchArea>();
        input = top.Add(new InputTrigger { holdEnabled = true });
        body = Centred(top.transform, "Body");
        // Starts with alpha 0: the glow is there but unseen until someone raises it.
        glow = Centred(body, "Glow").sceneObject.Add(new Image { sprite = top.world.Picture("hud/spell/chosen"), alpha = 0 });
        icon = Centred(body, "Icon").sceneObject.Add<Image>();
        dim = Centred(body, "Dim").sceneObject.Add(new Image { sprite = top.world.Picture("hud/spell/dim"), alpha = flashes ? .5f : 0 });
        // Null is what tells AddCost to make cost views without a flash.
        Transform? lights = flashes ? Centred(top.transform, "Flash") : null;

        Image pill = top.transform.AddPicture("hud/cost", PillHeight, PillHeight, "Cost");
        // Pinned to the middle of the lower edge and shifted by -9, so the pill hangs over the
        // rim. It starts as a square, and the row below sets its least height.
        pill.rectangle.Pin(new(.5f, 0), new(0, PillDrop), new(PillHeight));
        pill.sceneObject.Add(new Row { margins = new(6, 0), gap = 0, alignment = new(.5f), growsWide = true, fillsAcross = false, leastSize = new(0, PillHeight) });
        // The order of these calls is the order of the costs in the pill. Wind takes the picture
        // named "air".
        fire = AddCost("fire", new(1, .55f, .3f, 1));
        wind = AddCost("air", new(.8f, .95f, 1, 1));
        earth = AddCost("earth", new(.75f, 1, .4f, 1));
        water = AddCost("water", new(.4f, .7f, 1, 1));

        // Uses the pill and the lights from the constructor, so both must exist before the first
        // call.
        SpellCostView AddCost(string element, Vector4 light)
        {
            Image sign = pill.transform.AddIcon(element, "/small");
            sign.rectangle.sizeDelta = new(15);
            Label number = pill.transform.AddText(HudStyles.Cost, align: new(.5f));
            if (lights is null) return new(sign.sceneObject, number);
            SceneObject flash = Centred(lights, element).sceneObject;
            flash.Add(new Image { sprite = top.world.Picture("hud/spell/chosen"), color = light });
            // A flash stays off until its SpellCostView or another holder switches it on.
            flash.active = false;
            return new(sign.sceneObject, number, flash);
        }
    }

    public SceneObject top { get; }
    public RectTransform body { get; }
    public InputTrigger input { get; }
    public Image icon { get; }
    public Image glow { get; }
    public Image dim { get; }
    public SpellCostView wind { get; }
    public SpellCostView earth { get; }
    public SpellCostView fire { get; }
    public SpellCostView water { get; }

    private static RectTransform Centred(Transform parent, string name) => parent.AddPlace(name).Pin(new(.5f), Vector2.Zero, new(Size));
}
