/*
 * Builds bot battles whose map and fighters both come from the map's ground file. Each subclass
 * gives the end of the page's name and a default map, which an id replaces.
 */
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Common.Content;

namespace Viruzurive.Gallery.Pages;

/// <summary>A battle on one of the game's maps, with the fighters who meet there.</summary>
public abstract class MapPage(string place, string mapName) : BotBattlePage
{
    /// <summary>
    /// Added to the name of each of the player's units, so WREN becomes WREN:PVP. The enemy's names
    /// are passed on unchanged.
    /// </summary>
    private const string LedByComputer = ":PVP";

    public override string name => "battle-" + place;

    protected override string map => id ?? mapName;

    protected override LevelConfig level
    {
        get
        {
            // The file is loaded again at each read of this property. It must list the player's
            // units, since Select throws on null.
            GroundJson source = GroundJson.Load(ContentFolder.Find(), map);
            return new()
            {
                levelName = map,
                player = [.. source.playerUnits!.Select(hero => hero + LedByComputer)],
                enemy = source.enemyUnits!,
            };
        }
    }
}

internal sealed class FordPage() : MapPage("ford", "meadow_ford");

internal sealed class OakPage() : MapPage("oak", "judgement_oak");

internal sealed class GiantPage() : MapPage("giant", "sleeping_giant");

internal sealed class OasisPage() : MapPage("oasis", "last_oasis");

internal sealed class GatePage() : MapPage("gate", "mammoth_gate");

internal sealed class IcePage() : MapPage("ice", "broken_ice");

internal sealed class ForgePage() : MapPage("forge", "forge_mouth");

internal sealed class CrownPage() : MapPage("crown", "ash_crown");

/// <summary>A battle on any map: ./gallery battle-field x.png --id the_whale --seconds 6</summary>
internal sealed class AnyFieldPage() : MapPage("field", "nine_ricks")
{
    /// <summary>
    /// The id given here wins over nine_ricks in the map property.
    /// </summary>
    public override bool takesId => true;
}
