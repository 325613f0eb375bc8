using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Banners;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>A banner of the battle while it is shown.</summary>
public abstract class BattleBannerPage(string banner) : BattleHudPage
{
    public override string name => "battle-" + banner;
    public override float seconds => .9f;

    public override void Build(Stage stage)
    {
        base.Build(stage);
        SceneManager scene = SceneManager.Get!;
        Show(scene, scene.uiManager.Notification);
    }

    protected abstract void Show(SceneManager scene, NotificationHelper banners);
}

public sealed class BattleVersusPage() : BattleBannerPage("versus")
{
    protected override void Show(SceneManager scene, NotificationHelper banners) =>
        scene.StartRoutine(banners.versus.Show(scene.match, null, null));
}

public sealed class BattleWavePage() : BattleBannerPage("wave")
{
    protected override void Show(SceneManager scene, NotificationHelper banners) =>
        scene.StartRoutine(banners.newWave.Show(scene.match, 12));
}

public sealed class BattleRoundPage() : BattleBannerPage("round")
{
    protected override void Show(SceneManager scene, NotificationHelper banners)
    {
        banners.round.InitRoundStart(scene.match.team1.units[0]);
        scene.StartRoutine(banners.round.Show(tapTrigger: false));
    }
}

public sealed class BattleDeathPage() : BattleBannerPage("death")
{
    protected override void Show(SceneManager scene, NotificationHelper banners)
    {
        banners.@short.InitDeath(scene.match.team2.units[0]);
        scene.StartRoutine(banners.@short.Show(tapTrigger: false));
    }
}

/// <summary>How a battle is won: the last blow, the fall, the winners, the banner.</summary>
public sealed class BattleVictoryPage() : BattleBannerPage("victory")
{
    public override float seconds => 4.6f;

    protected override LevelConfig level => base.level with { enemy = ["VILLAGE_GUARD"] };

    protected override void Show(SceneManager scene, NotificationHelper banners)
    {
        Unit striker = scene.match.team1.units.First(unit => unit.name == "WREN"),
            last = scene.match.team2.units[0];
        scene.context.SetActiveUnit(striker);
        scene.context.ActivateControl(null); // the page strikes, nobody else
        striker.air = 9;
        last.hp = 1;
        last.SetPos(striker.pos + new IntVector2(1, 0));
        scene.groundView.GetUnitById(last)!.SetPos(last.pos);
        scene.uiStats.SynchAll();
        scene.StartRoutine(Strike(scene, striker, last));
    }

    private static IEnumerator Strike(SceneManager scene, Unit striker, Unit last)
    {
        yield return scene.steps.Cast(striker, striker.spells.First(spell => spell.id == "WREN_TWIN_CUT"), last.cell);
        scene.uiGameHud.TurnEndInstant();
    }
}

public sealed class BattleResultPage() : BattleBannerPage("result")
{
    public override float seconds => 3;

    protected override void Show(SceneManager scene, NotificationHelper banners)
    {
        banners.victoryPopup.Init(scene.match, scene.match.team1, null);
        scene.StartRoutine(banners.victoryPopup.Show(null));
    }
}
