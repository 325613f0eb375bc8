using Viruzurive.Player.Ads;
using Viruzurive.Player.Money;
using Viruzurive.Player.Pass;
using Viruzurive.Player.Rewards;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.MainScreen.AutoEvents;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.Pass.Guild;

/// <summary>A little money a day for members.</summary>
public interface IGuildPassDailyRewardPresenter
{
    bool isRewardDue { get; }

    /// <summary>Gives the daily reward even if it isn't due yet: new members get it at once.</summary>
    /// <param name="closedCallback">
    /// Called when the reward's window has closed; not called if a daily reward is being shown already.
    /// </param>
    void GiveReward(Action? closedCallback);
}

public sealed class GuildPassDailyRewardPresenter(
    IGuildPassDailyRewardConfig config,
    IGuildPassActivationState guildPass,
    IGuildPassDailyRewardReceivedTime time,
    IRewardBuilder rewardBuilder,
    IRewardsModel rewardsModel
) : ObjectUnderProfiler, IGuildPassDailyRewardPresenter
{
    private bool isShown;

    public bool isRewardDue => !isShown && guildPass.guildPassActivated && time.isRewardDue;

    public void GiveReward(Action? closedCallback)
    {
        if (isShown)
            return;
        isShown = true;
        UniversalIncome income = new();
        income.AddCurrency(CurrencyIds.Silver, config.silverRewardForGuildPass);
        income.AddCurrency(CurrencyIds.Gold, config.goldRewardForGuildPass);
        rewardsModel.ActivateFor(
            rewardBuilder.BuildFrom(income, null, null, null, null),
            Placement.None,
            "guild/ID_GUILD_PASS_DAILY_REWARD",
            granted: time.UpdateRewardAppliedTime,
            closed: () =>
            {
                isShown = false;
                closedCallback?.Invoke();
            }
        );
    }
}

public sealed class GuildPassDailyRewardReadyAutoEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    IGuildPassDailyRewardPresenter presenter
) : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        if (presenter.isRewardDue)
            presenter.GiveReward(OnEventShown);
        else
            OnEventShown();
    }
}

/// <summary>
/// Gives the daily reward to a player who is in the town or on the map when the next day begins, as soon as he has closed his windows.
/// </summary>
public sealed class GuildPassDailyRewardWatch : ListeningObject
{
    private readonly IWidgetsStatusProvider widgetsStatusProvider;
    private readonly IGuildPassDailyRewardPresenter presenter;
    private readonly NewsQueue news;

    public GuildPassDailyRewardWatch(
        IWidgetsStatusProvider widgetsStatusProvider,
        IGuildPassDailyRewardPresenter presenter,
        IGameStarter gameStarter,
        NewsQueue news
    )
    {
        (this.widgetsStatusProvider, this.presenter, this.news) = (widgetsStatusProvider, presenter, news);
        Listen(() => gameStarter.OnRegimeExited += Stop, () => gameStarter.OnRegimeExited -= Stop);
    }

    public void Start()
    {
        Stop(default);
        widgetsStatusProvider.OnWidgetFullyClosed += Check;
    }

    protected override void Released() => Stop(default);

    private void Stop(GameRegime regime) => widgetsStatusProvider.OnWidgetFullyClosed -= Check;

    private void Check(IWidget closed)
    {
        if (presenter.isRewardDue)
            news.Add(Give);
    }

    private void Give(Action given)
    {
        if (presenter.isRewardDue)
            presenter.GiveReward(null);
        given();
    }
}

public sealed class GuildPassDailyRewardAutomaticCheckAutoEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    GuildPassDailyRewardWatch watch
) : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        watch.Start();
        OnEventShown();
    }
}
