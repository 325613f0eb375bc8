using Viruzurive.Battle.Rules.Config;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Texts;

/// <summary>How gains and losses are shown.</summary>
internal static class DropIcons
{
    public const string Universal = "elements";

    /// <summary>The icon's name; none for a type that shows no icon.</summary>
    public static string? NameOf(TokenTypeEnum type) =>
        type switch
        {
            TokenTypeEnum.movePoints => "moves",
            TokenTypeEnum.firePoints => "fire",
            TokenTypeEnum.airPoints => "air",
            TokenTypeEnum.earthPoints => "earth",
            TokenTypeEnum.waterPoints => "water",
            _ => null,
        };

    public static Sprite? Get(World world, string name) => world.Picture($"icon/{name}");

    /// <summary>The kind of drawn digits that goes with a text's colour.</summary>
    public static string KindOf(string color) =>
        color switch
        {
            "damage" => "loss",
            "heal" => "gain",
            "freeze" => "guarded",
            _ => "plain",
        };
}
