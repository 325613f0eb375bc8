/*
 * Holds the tables that turn a name in a recipe into the object that draws the part. FighterBook
 * looks up the body in one, the head in the second, and the things for both hands in the third; a
 * name that isn't a key ends in its error, which lists the keys. The objects are made once and
 * shared by all fighters that name them, so a part must not keep anything that belongs to one
 * fighter: pen, dyes and mood reach it as arguments when it draws.
 */
using Viruzurive.Art.Figures.Bodies;
using Viruzurive.Art.Figures.Heads;
using Viruzurive.Art.Figures.Held;

namespace Viruzurive.Art.Figures;

/// <summary>All parts that a recipe can name. A new drawing is listed here, and nowhere else.</summary>
public static class FigureParts
{
    /// <summary>
    /// Keys are matched letter by letter, so renaming one breaks the recipes that use it. Two keys
    /// may share a class, as the two robes do, which differ only in isLearned. A key written twice
    /// raises no error: the later entry silently replaces the earlier one.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Body> Bodies = new Dictionary<string, Body>
    {
        ["light"] = new LightBody(),
        ["armoured"] = new ArmouredBody(),
        ["heavy"] = new HeavyBody(),
        ["robe"] = new RobeBody(),
        ["learned robe"] = new RobeBody(isLearned: true),
        ["bones"] = new BonesBody(),
        ["tunic"] = new TunicBody(),
        ["coat"] = new CoatBody(),
        ["brawler"] = new BrawlerBody(),
        ["ribs"] = new RibsBody(),
        ["trunk"] = new TrunkBody(),
        ["boulders"] = new BoulderBody(),
    };

    /// <summary>
    /// The last eight entries build on another head instead of having a class of their own:
    /// DressedHead takes the inner head and a drawing from HeadDresses. The sun hat, for example,
    /// is a ponytail head with another hat and keepsHair set. The plaits pass Nothing as the dress
    /// and hand their drawing over as behind. Each inner head is a separate object, so
    /// FightersCheck is given different heads for "ponytail" and "sun hat", while two fighters that
    /// both name "ponytail" share one.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Head> Heads = new Dictionary<string, Head>
    {
        ["ponytail"] = new PonytailHead(),
        ["crown helm"] = new CrownHelmHead(),
        ["goggles"] = new GogglesHead(),
        ["candles"] = new CandlesHead(),
        ["quill bun"] = new QuillBunHead(),
        ["clerk cap"] = new ClerkHead(),
        ["linen band"] = new HealerHead(),
        ["towel"] = new LandlordHead(),
        ["mushroom"] = new MushroomHead(),
        ["antlers"] = new AntlersHead(),
        ["veil"] = new VeilHead(),
        ["sun disc"] = new SunDiscHead(),
        ["plague beak"] = new PlagueHead(),
        ["feather hat"] = new FeatherHatHead(),
        ["winged helm"] = new WingedHelmHead(),
        ["crest helm"] = new CrestHelmHead(),
        ["star hat"] = new StarHatHead(),
        ["diving helm"] = new DivingHelmHead(),
        ["kettle hat"] = new KettleHatHead(),
        ["hood and mask"] = new HoodMaskHead(),
        ["straw hat"] = new StrawHatHead(),
        ["rusty skull"] = new RustySkullHead(),
        ["bone knot"] = new BoneKnotHead(),
        ["horned helm"] = new HornedHelmHead(),
        ["great helm"] = new GreatHelmHead(),
        ["wolf pelt"] = new WolfPeltHead(),
        ["kerchief"] = new KerchiefHead(),
        ["cooking pot"] = new PotHead(),
        ["busby"] = new BusbyHead(),
        ["loose helm"] = new LooseHelmHead(),
        ["beret"] = new BeretHead(),
        ["tricorn"] = new TricornHead(),
        ["hangman hood"] = new HangmanHoodHead(),
        ["top hat"] = new TopHatHead(),
        ["reaper hood"] = new ReaperHoodHead(),
        ["tail cap"] = new TailCapHead(),
        ["nasal helm"] = new NasalHelmHead(),
        ["domino"] = new DominoHead(),
        ["treetop"] = new TreetopHead(),
        ["idol"] = new IdolHead(),
        ["sun hat"] = new DressedHead(new PonytailHead(), HeadDresses.SunHat, keepsHair: true),
        ["toque"] = new DressedHead(new CrownHelmHead(), HeadDresses.Toque),
        ["plaits"] = new DressedHead(new QuillBunHead(isYoung: true), HeadDresses.Nothing, behind: HeadDresses.Plaits),
        ["blossoms"] = new DressedHead(new AntlersHead(), HeadDresses.Blossoms, keepsHair: true),
        ["tower of hair"] = new DressedHead(new CrestHelmHead(), HeadDresses.TowerOfHair),
        ["lighthouse"] = new DressedHead(new DivingHelmHead(), HeadDresses.Lamp, keepsHair: true),
        ["ear flaps"] = new DressedHead(new SunDiscHead(), HeadDresses.EarFlaps, keepsHair: true),
        ["patched hat"] = new DressedHead(new FeatherHatHead(), HeadDresses.PatchedHat),
    };

    /// <summary>
    /// Main hand and off hand are both looked up here, so a thing can be named for either. An empty
    /// hand needs an entry too, because FighterDesign asks both things for their grip and calls
    /// their drawing without a test for null; a recipe therefore says "nothing".
    /// </summary>
    public static readonly IReadOnlyDictionary<string, HeldThing> Held = new Dictionary<string, HeldThing>
    {
        ["leaf blade"] = new LeafBlade(),
        ["mace"] = new Mace(),
        ["kite shield"] = new KiteShield(),
        ["horn"] = new Horn(),
        ["bell crook"] = new BellCrook(),
        ["soul flame"] = new SoulFlame(),
        ["flask"] = new Flask(),
        ["book"] = new Book(),
        ["anchor"] = new Anchor(),
        ["banner"] = new Banner(),
        ["crossbow"] = new Crossbow(),
        ["dagger"] = new Dagger(),
        ["fiddle"] = new Fiddle(),
        ["fiddle bow"] = new FiddleBow(),
        ["glaive"] = new Glaive(),
        ["great axe"] = new GreatAxe(),
        ["hatchet"] = new Hatchet(),
        ["lantern staff"] = new LanternStaff(),
        ["long sword"] = new LongSword(),
        ["pitchfork"] = new Pitchfork(),
        ["root club"] = new RootClub(),
        ["round shield"] = new RoundShield(),
        ["scythe"] = new Scythe(),
        ["shovel"] = new Shovel(),
        ["spear"] = new Spear(),
        ["star staff"] = new StarStaff(),
        ["sun sceptre"] = new SunSceptre(),
        ["nothing"] = new EmptyHand(),
    };
}
