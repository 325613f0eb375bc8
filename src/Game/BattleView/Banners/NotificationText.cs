/*
 * Gives word banners their common means: Write sets text and ribbon together, and the helpers tell
 * a unit's side and name.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Canvas;

namespace Viruzurive.Game.BattleView.Banners;

/// <summary>A banner of words in the colour of a side.</summary>
public abstract class NotificationText : NotificationBase
{
    public required Label _text { get; init; }
    public required Image background { get; init; }

    /// <summary>
    /// True is the player's side, false the enemy's, and null neither.
    /// </summary>
    protected void Write(string text, bool? player)
    {
        _text.text = text;
        background.sprite = Core.Windows.Kit.KitPictures.Picture(world, player switch { true => "window/ribbon/ours", false => "window/ribbon/theirs", _ => "window/ribbon/dull" });
    }

    protected static bool IsPlayers(Unit unit) => unit.team == unit.team.match.team1;
    /// <summary>
    /// The unit's name serves as the hero's id; if no hero has it, the name itself is shown.
    /// </summary>
    protected static string NameOf(Unit unit) => GameService.HeroManager.GetById(unit.name) is { } hero ? Localization.Loc(hero.locId) : unit.name;
}
