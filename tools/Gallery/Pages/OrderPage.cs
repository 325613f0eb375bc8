/*
 * Sets up a battle on last_oasis in which figures, landscape and tokens overlap. Build lets the
 * base make the battle, finds the rock and the palm by their pictures, and places the rest around
 * them and the titan. The heroes are moved before the tokens are laid, because one token's cell is
 * reckoned from a hero's new place. Place and Lay change both the match and its view, which would
 * otherwise disagree.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Tokens;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Tokens;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>
/// Shows in which order a battle draws things that overlap: a titan, heroes before a rock and behind a palm, tokens that shine through, a
/// grave, and a lake below all of them.
/// </summary>
public sealed class OrderPage : BattlePage
{
    public override string name => "battle-order";
    public override float seconds => 2;

    protected override LevelConfig level =>
        new()
        {
            levelName = "last_oasis",
            player = ["WREN", "ALDOUS", "MOREL"],
            enemy = ["HOLLOWROOT"],
        };
    protected override bool starts => false;

    public override void Build(Stage stage)
    {
        base.Build(stage);
        SceneManager scene = SceneManager.Get!;
        GroundView ground = scene.groundView;
        IntVector2 rock = Find("boulder"),
            palm = Find("palm");
        List<Unit> heroes = scene.match.team1.units;
        // A smaller x and a larger y lie farther from the viewer, so this hero stands behind the
        // palm. The next has a larger x than the rock and stands before it.
        Place(heroes[0], palm + new IntVector2(-1, 1));
        Place(heroes[1], rock + new IntVector2(1, 0));
        Unit titan = scene.match.team2.units[0];
        Place(heroes[2], titan.pos + new IntVector2(1, -1));
        ground.GetCellView(rock + new IntVector2(0, 1))!.LayGrave(heroes[0]).ShowAtRest();
        Lay("ELEMENTS", rock + new IntVector2(-1, 0));
        Lay("FIRE", heroes[2].pos + new IntVector2(-1, 1));
        // Turns each token right behind something standing into water: a thing at (4, 3) changes
        // the token at (3, 4). A cell without a token stays empty, and a missing cell view fails
        // the pattern too.
        foreach (GroundCellView other in ground.cellViews)
            if (
                other.standing is not null
                && ground.GetCellView(other.cell.pos + new IntVector2(-1, 1)) is { cell: { token: not null } } behind
            )
                Lay("WATER", behind.cell.pos);
        scene.gameCamera.zoomValue = 8;
        scene.gameCamera.LookAtInstant(ground.GetCellView(new IntVector2(5, 5))!.particleCenter.position);

        // Takes the first cell whose picture name contains the word, in upper or lower case. First
        // throws when there is none, so the map must have both things.
        IntVector2 Find(string thing) =>
            ground
                .cellViews.First(cell => cell.cell.landscapeObject?.image?.Contains(thing, StringComparison.OrdinalIgnoreCase) == true)
                .cell.pos;

        void Lay(string kind, IntVector2 pos)
        {
            // The old token leaves the view and the match before a new one is made, so that the
            // cell doesn't end up with two.
            if (scene.match.ground.GetCell(pos)!.token is { } old)
            {
                ground.RemoveTokenById(old.id);
                scene.match.RemoveToken(old, null);
            }
            Token token = scene.match.CreateToken(GameService.TokenManager.GetById(kind)!);
            token.SetPos(pos);
            TokenView view = ground.CreateToken(token);
            view.SetPos(pos);
            view.UpdateTransparency(true);
        }

        void Place(Unit unit, IntVector2 pos)
        {
            // The unit must already have a view on the ground, since the next line uses it without
            // a check.
            unit.SetPos(pos);
            ground.GetUnitById(unit)!.SetPos(pos);
        }
    }
}
