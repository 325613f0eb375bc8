using Viruzurive.Battle.Rules.Teams;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.BattleSetup;

namespace Viruzurive.Gallery.Pages;

/// <summary>The battle's interface at the player's first turn, with elements for some spells and too few for others.</summary>
public class BattleHudPage : BattlePage
{
    public override string name => "battle-hud";
    public override float seconds => 1;

    protected override BattleInjection MakeInjection() => new HandsOn();

    public override void Build(Stage stage)
    {
        base.Build(stage);
        SceneManager scene = SceneManager.Get!;
        stage.RunUntil(() => scene.context.control is ControlPlayer, mostSeconds: 120);
        // The turn has been announced after this time.
        stage.Run(4);
        if (scene.context.activeUnit is not { } unit)
            return;
        (unit.fire, unit.air, unit.earth, unit.water) = (4, 3, 1, 0);
        scene.uiStats.SynchAll();
    }

    /// <summary>Lets the player control all his heroes himself.</summary>
    private sealed class HandsOn : DefaultBattleInjection
    {
        public override bool IsHeroBot(bool isBot, Team team) => team == team.match.team2;
    }
}
