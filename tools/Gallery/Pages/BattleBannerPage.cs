using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleScene.Sequences;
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

/// <summary>How a battle ends on the screen: the winners cheer, then the banner comes.</summary>
public sealed class BattleVictoryPage() : BattleBannerPage("victory")
{
    public override float seconds => 1.8f;

    protected override void Show(SceneManager scene, NotificationHelper banners)
    {
        new Celebration(scene).Begin(scene.match.team1);
        scene.StartRoutine(ShowBanner(banners));
    }

    private static IEnumerator ShowBanner(NotificationHelper banners)
    {
        yield return Wait.Seconds(Celebration.Seconds);
        yield return banners.victory.Show(tapTrigger: true);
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
