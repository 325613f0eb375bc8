using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.City;
using Viruzurive.Gallery.Pages.Lessons;
using Viruzurive.Game.Platform;
using Viruzurive.Metagame.Lessons.Messages;
using Viruzurive.Metagame.Pass;
using Viruzurive.Metagame.Pass.Guild;
using Viruzurive.Metagame.Pass.Rewards;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Pass;
using Viruzurive.PlayerView.Shop.Chests;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>The season's pass, on its ninth day.</summary>
public class PassPage() : OldTownPage(80)
{
    public override string name => "pass";
    protected override TimeProvider clock { get; } = new SetDate(new(2027, 1, 9, 12, 0, 0, TimeSpan.Zero));

    protected static BattlePassRemoteStorage storage => services.Require<BattlePassRemoteStorage>();

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        Earn();
        Open(stage);
        stage.Run(1.2f);
    }

    protected virtual void Earn() => OpenStages(3, taken: 1);

    /// <summary>Opens the pass up to one stage, and takes the rewards up to another.</summary>
    protected static void OpenStages(int open, int taken)
    {
        for (int stage = 2; stage <= open; stage++)
            services.Require<IBattlePassStagesOpener>().OpenNextStage();
        storage.battlePassVictimsTotal = 7;
        for (int stage = 1; stage <= taken; stage++)
        {
            storage.SetOrdinaryRewardAchieved(stage);
            if (storage.guildPassActivated)
                storage.SetGuildRewardAchieved(stage);
        }
    }

    protected static void Join() => (storage.guildPassActivationSeason, storage.guildPassActivated) = (storage.battlePassSeasonNo, true);

    protected virtual void Open(Stage stage) => services.Require<IBattlePass>().Show();
}

/// <summary>The season's pass of a guild member, in the middle of the season.</summary>
public sealed class PassMiddlePage : PassPage
{
    public override string name => "pass-middle";

    protected override void Earn()
    {
        Join();
        OpenStages(16, taken: 14);
    }
}

/// <summary>The season's pass with all stages open.</summary>
public sealed class PassEndPage : PassPage
{
    public override string name => "pass-end";

    protected override void Earn() => OpenStages(30, taken: 28);
}

/// <summary>The offer to join the guild, with its advantages.</summary>
public sealed class PassSalePage : PassPage
{
    public override string name => "pass-sale";

    protected override void Open(Stage stage) => services.Require<IGuildPassSeller>().Show();
}

/// <summary>The market with the chest for members of the guild.</summary>
public sealed class PassChestPage : PassPage
{
    public override string name => "pass-chest";

    protected override void Earn() => Join();

    protected override void Open(Stage stage) => services.Require<IChestsShopController>().Activate();
}

/// <summary>The rewards that the player hadn't taken when the season ended.</summary>
public sealed class PassOverPage : PassPage
{
    public override string name => "pass-over";

    protected override void Earn()
    {
        Join();
        OpenStages(6, taken: 1);
        services.Require<IBattlePassPendingRewardsStorage>().SavePendingRewards();
    }

    protected override void Open(Stage stage) => services.Require<IBattlePassPendingRewards>().Apply(static () => { });
}

/// <summary>Osbert's tip about the season's pass.</summary>
public sealed class PassLessonPage : PassPage
{
    public override string name => "tip-pass";

    protected override void Prepare(GamePlatform platform)
    {
        base.Prepare(platform);
        MapTipPage.SkipFirstSteps(platform);
        platform.preferences.SetInMap("collection_" + TutorialStorage.STORAGE_ID, "SC_GAME_EVENTS_TUTORIAL", "1");
    }

    protected override void Open(Stage stage)
    {
        MapTipPage.ReadAll<TextWithImageTutorialPopup>(stage); // of all that stands already
        base.Open(stage);
        stage.Run(2);
    }
}
