using Viruzurive.Art.Figures.Bodies;
using Viruzurive.Art.Figures.Heads;
using Viruzurive.Art.Figures.Held;

namespace Viruzurive.Art.Figures;

/// <summary>All parts that a recipe can name. A new drawing is listed here, and nowhere else.</summary>
public static class FigureParts
{
    public static readonly IReadOnlyDictionary<string, Body> Bodies = new Dictionary<string, Body>
    {
        ["light"] = new LightBody(),
        ["armoured"] = new ArmouredBody(),
        ["heavy"] = new HeavyBody(),
        ["robe"] = new RobeBody(),
        ["bones"] = new BonesBody(),
    };

    public static readonly IReadOnlyDictionary<string, Head> Heads = new Dictionary<string, Head>
    {
        ["ponytail"] = new PonytailHead(),
        ["crown helm"] = new CrownHelmHead(),
        ["goggles"] = new GogglesHead(),
        ["candles"] = new CandlesHead(),
        ["quill bun"] = new QuillBunHead(),
    };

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
        ["nothing"] = new EmptyHand(),
    };
}
