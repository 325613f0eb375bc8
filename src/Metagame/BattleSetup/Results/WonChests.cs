using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;
using Viruzurive.PlayerView.Chests.Opening;

namespace Viruzurive.Metagame.BattleSetup.Results;

/// <summary>
/// Opens won chests where they were won. What it needs is made when the first one is clicked, so that a battle doesn't begin later for it.
/// </summary>
public sealed class WonChests(IGameServicesProvider services)
{
    private const string Creaking = "open_lootbox";

    private readonly ILootboxesRepository? chests = services.Get<ILootboxesRepository>();
    private LootboxOpenAnimation? animation;
    private Action? closed;
    private string money = "";

    /// <summary>Whether the player has such a chest.</summary>
    public bool Has(string id) =>
        chests is not null && Enumerable.Range(0, chests.pendingLootboxesTotal).Any(index => chests.GetPendingLootboxAt(index).id == id);

    /// <param name="closed">Called when the player has seen what was in the chest.</param>
    public void Open(string id, Action closed)
    {
        if (chests?.OpenPendingLootbox(id) is not { } opened)
        {
            closed();
            return;
        }
        this.closed = closed;
        money = Pay(opened.income);
        (animation ??= Prepare()).ShowAnimation(opened);
    }

    private LootboxOpenAnimation Prepare()
    {
        services.Register(
            new LootboxAnimatorsProvider(
                services.Require<IAssetsProvider>(SubsystemIdentity.RESOURCES_ASSET_BUNDLE),
                services.Require<IConfigsRepository>().GetConfig<ILootboxesAnimationConfig>("")!
            ),
            GameData.Battle
        );
        LootboxOpenAnimation made = new(
            new LootboxOpenAnimationViewLoader(new LootboxesComponentsLocator().openAnimationPrefabLocation, services, GameData.Battle),
            services.Require<IInventoriesSaleHandler>()
        );
        IAudioPlayer sounds = services.Require<IAudioPlayer>();
        made.OnJumpAnimationStarted += () => sounds.PlaySound(Creaking);
        made.OnCancelled += () => sounds.StopSound(Creaking);
        made.OnAnimationClosed += TellMoney;
        return made;
    }

    /// <summary>Pays the money that a mystic chest brings besides its things.</summary>
    /// <returns>What the player reads about it; empty for other chests.</returns>
    private string Pay(IIncome? income)
    {
        if (income is null)
            return "";
        OwedBonus.PayAll(services.Require<IMysticLootboxesStorage>(), services.Require<ICurrencyRepository>());
        IReward reward = services.Require<IRewardBuilder>().BuildFrom(income, null, null, null, null);
        return services.Require<IRewardInfoBuilder>().BuildFor(reward, RewardInfoPurpose.Default).GetRewardsTextList();
    }

    private void TellMoney()
    {
        if (money.Length > 0)
            services.Require<IMessageDialog>().ShowNews(money, closed);
        else
            closed?.Invoke();
    }
}
