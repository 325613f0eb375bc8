/*
 * Builds the animated signs that pop up over a fighter, with rays, a picture and a word. Each
 * nested class only hands a name and a picture to the base constructor; the name gives the prefab
 * path and the text key, the picture gives the icon. Build makes the tree top, body, pop and the
 * three parts, and the shared clip animates those parts by their paths. ListTextKeys finds the
 * nested classes by reflection, so that their words are listed without a second table.
 */
using System.Reflection;
using Viruzurive.BattleView.Grounds;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Effects.Templates;

/// <summary>A sign over a fighter's head with a word that says what it means.</summary>
internal abstract class Emblem(string name, string picture) : ViewTemplate<AnimatedEffectDesc>
{
    /// <summary>
    /// The rays lie at this order, the picture one above and the word two above, so the word stays
    /// readable.
    /// </summary>
    private const int Order = GroundView.OverUnitsSortingIndex + 1000;
    /// <summary>
    /// Paths from the object that holds the Animator; they must match the object names given in
    /// Build, or the tracks find nothing to move.
    /// </summary>
    private const string Pop = "body/pop",
        Rays = "body/pop/rays";
    private const float HeadHeight = 122;

    /// <summary>
    /// One set serves all the signs. The sign overshoots to 1.25 at .14 s, is at full size at .24
    /// s, rests at .72 from .42 to .78 s, then shrinks while picture and word fade out by .95 s.
    /// </summary>
    private static readonly ClipSet clips = new(
        new Clip("show", .95f)
            .Grow(Pop, (0, new(.2f)), (.14f, new(1.25f)), (.24f, Vector2.One), (.42f, new(.72f)), (.78f, new(.72f)), (.95f, new(.6f)))
            .Move(Pop, (0, new(0, -14)), (.24f, Vector2.Zero), (.95f, new(0, 8)))
            .Turn(Rays, (0, 0), (.95f, 50))
            .Fade("body/pop/picture", (0, 1), (.78f, 1), (.95f, 0))
            .Fade(Rays, (0, 0), (.2f, .8f), (.6f, .7f), (.95f, 0))
            .Fade("body/pop/word", (0, 1), (.78f, 1), (.95f, 0))
    );

    public override string path => $"Prefabs/AnimatedEffects/{name}";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new(name, parent),
            body = new("body", top.transform),
            pop = new("pop", body.transform);
        // The height sits on body, so that pop's own position is left to the clip's Move track.
        body.transform.localPosition = new(0, HeadHeight, 0);
        Show("rays", "portrait/rays", .42f, Order);
        Show("picture", $"icon/{picture}/large", 1, Order + 1);
        WorldLabel word = new SceneObject("word", pop.transform).Add(
            new WorldLabel { style = TextStyles.OnPicture, text = Localization.Loc(wordKey) }
        );
        word.transform.localPosition = new(0, -30, 0);
        (word.sortingLayer, word.sortingOrder) = (BattleLayers.Ground, Order + 2);
        top.Add<Animator>().clips = clips;
        top.Add(new AnimatedEffectDesc { effectBody = body, disableFlip = true });
        return top;

        // Adds a sprite under pop, so it grows and moves with the whole sign; part must be the
        // name that the clip's tracks use.
        void Show(string part, string source, float size, int order)
        {
            SpriteRenderer renderer = new SceneObject(part, pop.transform).Add<SpriteRenderer>();
            renderer.transform.localScale = new(size, size, 1);
            (renderer.sprite, renderer.sortingLayer, renderer.sortingOrder) = (top.world.Picture(source), BattleLayers.Ground, order);
        }
    }

    /// <summary>
    /// Takes the non-public nested classes whose direct base is Emblem, and creates each one to
    /// read its key. A new sign therefore needs a constructor without parameters and must derive
    /// straight from Emblem to be listed.
    /// </summary>
    [ListsTextKeys]
    internal static IEnumerable<string> ListTextKeys() =>
        typeof(Emblem)
            .GetNestedTypes(BindingFlags.NonPublic)
            .Where(type => type.BaseType == typeof(Emblem))
            .Select(type => ((Emblem)Activator.CreateInstance(type)!).wordKey);

    /// <summary>
    /// Used by both Build and ListTextKeys, so the key that is shown and the key that is listed
    /// can't drift apart.
    /// </summary>
    private string wordKey => $"notifications/effect_{name}";

    internal sealed class Luck() : Emblem("luck", "luck");

    /// <summary>
    /// Name and picture may differ: this one has the path "Prefabs/AnimatedEffects/avoid" and the
    /// key "notifications/effect_avoid", but shows "icon/dexterity/large".
    /// </summary>
    internal sealed class Avoid() : Emblem("avoid", "dexterity");

    internal sealed class Refill() : Emblem("refill", "moves");

    internal sealed class Feat() : Emblem("feat", "kindred feat");

    internal sealed class Nomads() : Emblem("nomads", "kindred nomads");

    internal sealed class Damned() : Emblem("damned", "kindred damned");

    internal sealed class Champions() : Emblem("champions", "kindred champions");

    internal sealed class Wise() : Emblem("wise", "kindred wise");
}
