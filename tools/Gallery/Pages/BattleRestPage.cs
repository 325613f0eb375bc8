using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Hud.Initiative;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>A battle in which the mouse rests on a spell that the hero can't pay for.</summary>
public class BattleRestPage : BattleHudPage
{
    public override string name => "battle-rest-spell";

    protected virtual Vector2 FindPlace(SceneManager scene) =>
        MiddleOf(scene.uiGameHud.playerTeam.GetSpellView(scene.context.activeUnit!.spells[1])!.rootObject);

    public override void Build(Stage stage)
    {
        base.Build(stage);
        stage.machine.input.Post(InputRecord.Move(FindPlace(SceneManager.Get!)));
        stage.Run(1);
    }

    protected static Vector2 MiddleOf(SceneObject place) => place.rectangle.ToWorld(place.rectangle.rect.Middle);
}

/// <summary>A battle in which the mouse rests on an enemy in the order of turns.</summary>
public sealed class BattleRestTurnPage : BattleRestPage
{
    public override string name => "battle-rest-turn";

    protected override Vector2 FindPlace(SceneManager scene) =>
        MiddleOf(
            scene
                .uiGameHud.sceneObject.FindAll<UiGameHudInitiativeAvatar>()
                .First(avatar => avatar.unit?.team == scene.match.team2)
                .sceneObject
        );
}

/// <summary>A battle in which the mouse rests on an enemy on the field.</summary>
public sealed class BattleRestEnemyPage : BattleRestPage
{
    public override string name => "battle-rest-enemy";

    protected override Vector2 FindPlace(SceneManager scene)
    {
        Vector3 middle = scene.groundView.GetCellView(scene.match.team2.units[0].pos)!.particleCenter.position;
        return scene.cameras.main.WorldToScreen(new(middle.X, middle.Y));
    }
}
