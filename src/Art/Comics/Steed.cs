/*
 * Draws a horse or mule out of overlapping shapes, and riders sitting on one. Draw goes from the
 * far side to the near side, with the hooves on y 0, and runs the caller's saddle action at the
 * end. Ride draws the rider twice with the horse between, so that one leg disappears behind the
 * animal and the other hangs before it. Neck is a separate step that Draw places at the shoulder,
 * and can also be called alone. Animals look to the left unless they are mirrored.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics;

/// <summary>Horses, and mules, which are horses with long ears and opinions. They stand on 0,0 and look to the left.</summary>
internal static class Steed
{
    /// <summary>
    /// The two sets split the rider between Ride's passes. nearLeg must stay first, because static
    /// fields are filled in textual order and allElse is worked out from it.
    /// </summary>
    private static readonly Bone[] nearLeg = [Bone.OffThigh, Bone.OffShin],
        allElse = [.. Bones.All.Except(nearLeg)];

    /// <param name="nod">Degrees by which the head is lowered.</param>
    /// <param name="ears">The ears' length: 2 makes a mule.</param>
    /// <param name="looksBack">Whether the animal looks back at what it pulls.</param>
    /// <param name="saddle">Draws what is on the animal's back, about the middle of the saddle.</param>
    public static void Draw(
        Pen pen,
        SKColor hair,
        SKColor maneColour,
        float nod = 0,
        float ears = 1,
        SKColor? cloth = null,
        Action? saddle = null,
        bool looksBack = false
    )
    {
        // A single colour turns into a full tone here. The far legs get a darker one, which sets
        // them behind the near ones.
        Tone coat = hair,
            mane = maneColour,
            far = hair.Shaded(.9f),
            hoof = "#4A3848";
        pen.Soft("-110,2 -20,-10 110,-8 230,20 150,30 -40,18", SKColor.Parse("#1E1430"), .42f, 5);
        pen.Inked(
            ink =>
            {
                // The tail is drawn before the body, which hides its root.
                ink.Surface(Shapes.Tube("92,-124 128,-114 136,-70 118,-22", 12, 26, 24, 8), mane, 7, 3, 0);
                foreach (float x in (float[])[-44, 76])
                {
                    ink.Surface(Shapes.Tube($"{x},-84 {x - 6},-46 {x + 2},-8", 34, 20, 17), far, 4, 0, 0);
                    ink.Surface($"{x - 9},-12! {x + 13},-12! {x + 15},0! {x - 13},0!", hoof, 3, 0, 0);
                }
                // The neck goes in before the body, so that the body covers its lower end. Nodding
                // turns the neck by -nod, and looking back mirrors it about the shoulder while the
                // body stays as it is.
                ink.Placed(-62, -112, () => Neck(ink, coat, mane, ears, nod), 1, -nod, looksBack);
                ink.Surface("-92,-92 -88,-134 -52,-152 0,-142 56,-152 98,-138 108,-100 86,-68 30,-58 -50,-60", coat, 18, 5, 0);
                // The near legs follow the body and stand a little apart from the far ones, at -70
                // and 88 against -44 and 76, so that four can be seen.
                foreach (float x in (float[])[-70, 88])
                {
                    ink.Surface(Shapes.Tube($"{x},-88 {x - 2},-46 {x},-8", 42, 22, 18), coat, 7, 2, 0);
                    ink.Surface($"{x - 11},-13! {x + 12},-13! {x + 15},0! {x - 15},0!", hoof, 3, 1, 0);
                }
                if (cloth is { } blanket)
                    ink.Surface("-34,-148! 46,-150! 54,-84! 8,-74 -42,-82!", blanket, 12, 3, 0, inside: () =>
                        ink.Line("-46,-94 8,-86 58,-96", 6, Palette.Brass)
                    );
            },
            3.4f
        );
        // The action runs with the horse's own origin, which is on the ground; the back is at
        // about y -150. It comes last, so its drawing lies over the animal and the blanket.
        saddle?.Invoke();
    }

    /// <summary>Draws a rider on a horse: one of his legs is behind it, one before it.</summary>
    public static void Ride(
        this Pen pen,
        FighterDesign rider,
        float x,
        float y,
        float size,
        SKColor hair,
        SKColor mane,
        bool looksRight,
        Func<Pose, Pose> pose,
        Action? mainHand = null,
        Mood mood = Mood.Calm
    )
    {
        // The caller's pose is applied first and the legs are then replaced, so leg angles set by
        // the caller have no effect.
        Pose Astride(Pose idle) => pose(idle) with { MainLeg = new(40, 6), OffLeg = new(46, 2) };
        // The first pass leaves out the near leg. Place, size and pose must be the same in both
        // passes, or the leg would part from the body.
        pen.Actor(rider, x, y - 62 * size, size * .72f, looksRight: looksRight, pose: Astride, shown: allElse, mood: mood);
        pen.Placed(x, y, () => Draw(pen, hair, mane, cloth: rider.Dyes.Cloth.Colour), size, mirrored: looksRight);
        // The second pass adds the near leg over the horse. The held thing belongs here too: Actor
        // draws it and the fist over it whatever bones are shown, so it ends up before the horse's
        // neck.
        pen.Actor(rider, x, y - 62 * size, size * .72f, looksRight: looksRight, pose: Astride, mainHand: mainHand, shown: nearLeg);
    }

    /// <summary>The horse's head and neck, from the shoulder up.</summary>
    public static void Neck(Pen ink, Tone coat, Tone mane, float ears, float nod)
    {
        ink.Surface("-24,14 -58,-66 -64,-112! -30,-124 -8,-96 12,-40 50,-18! 30,20", coat, 12, 4, 0);
        // The head turns back by .55 of the nod, so it dips less than the neck: with nod 10 the
        // neck turns by -10 and the head ends at -4.5.
        ink.Placed(
            -46,
            -112,
            () =>
            {
                // The far ear comes before the head and the near one after it. Length grows with
                // ears: this tip is at -40 for a horse and at -80 for a mule.
                ink.Surface($"6,-14! 14,{-34 * ears - 4} 20,{-40 * ears}! 26,-14!", coat.Shadow, 2, 0, 0);
                ink.Surface("20,-18 2,-26 -26,-14 -64,26 -72,44 -58,56 -38,50 -10,34 18,24 30,4", coat, 9, 3, 0);
                ink.Surface("-56,18 -72,40 -62,56 -40,52 -40,34", coat.Towards(SKColor.Parse("#F0DCC8"), .4f), 4, 0, 0);
                ink.Surface($"-8,-18! -6,{-38 * ears} 2,{-44 * ears}! 10,-18!", coat, 3, 2, 0);
                ink.Dot(-14, 0, 5, Palette.Ink);
                ink.Dot(-15.6f, -1.6f, 1.6f, SKColors.White);
                ink.Dot(-60, 36, 3, Palette.Ink);
                ink.Brush("-62,50 -50,46 -42,46", 2.6f, Palette.Ink, .4f, .2f);
            },
            1,
            nod * .55f
        );
        // The mane is drawn last and covers the join of head and neck. It follows the neck's turn,
        // but not the head's.
        ink.Surface("-40,-138 -14,-128 8,-88 26,-40 54,-24 30,-12 4,-46 -14,-92 -40,-118", mane, 7, 3, 0);
    }
}
