/*
 * Shows a banner over a battle that BattleHudPage has brought to the player's turn. Build hands
 * the scene and its notifications to Show, where a page starts its banner as a routine of the
 * scene or strikes a last blow. No frames are run after that, so the banner is still at its
 * beginning when Build returns.
 */
using Viruzurive.Battle.Rules.Maps;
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
    /// <summary>
    /// The 12 goes straight to the banner and isn't read from the match.
    /// </summary>
    protected override void Show(SceneManager scene, NotificationHelper banners) =>
        scene.StartRoutine(banners.newWave.Show(scene.match, 12));
}

public sealed class BattleRoundPage() : BattleBannerPage("round")
{
    protected override void Show(SceneManager scene, NotificationHelper banners)
    {
        // The banner learns here whom it is about, since Show takes no unit; the order of the two
        // calls matters.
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

    /// <summary>
    /// A changed copy of the usual level, with one enemy instead of three, so that a single fall
    /// can end the battle.
    /// </summary>
    protected override LevelConfig level => base.level with { enemy = ["VILLAGE_GUARD"] };

    protected override void Show(SceneManager scene, NotificationHelper banners) => LastBlows.Strike(scene, scene.match.team1);
}

/// <summary>How a battle is lost: by the player's last hero.</summary>
public sealed class BattleDefeatPage() : BattleBannerPage("defeat")
{
    public override float seconds => 6;

    /// <summary>
    /// The team that is passed is the one that wins: team1 for the victory, team2 here.
    /// </summary>
    protected override void Show(SceneManager scene, NotificationHelper banners) => LastBlows.Strike(scene, scene.match.team2);
}

/// <summary>
/// Opens the result window with team1 as the winner, without a blow being struck.
/// </summary>
public sealed class BattleResultPage() : BattleBannerPage("result")
{
    public override float seconds => 3;

    protected override void Show(SceneManager scene, NotificationHelper banners)
    {
        banners.victoryPopup.Init(scene.match, scene.match.team1, null);
        scene.StartRoutine(banners.victoryPopup.ShowCoroutine(null));
    }
}
