using System.Globalization;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Money;
using Viruzurive.Player.Pass;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.Metagame.Pass.Guild;

/// <summary>What members get, and the price.</summary>
public sealed class GuildPassSellerView : Widget
{
    public event Action? OnBuyGuildPass;

    public required Label silverAmountLabel { get; init; }
    public required Label goldAmountLabel { get; init; }
    public required Image chestIcon { get; init; }
    public required BuyButton buyButton { get; init; }
    public required StoreNotice storeNotice { get; init; }

    /// <summary>The price, which the store may change each time.</summary>
    public IProductPriceInfo? price { private get; set; }

    public override void Open()
    {
        if (price is not null)
            buyButton.FillWith(price);
        base.Open();
    }

    public void BuyGuildPass() => OnBuyGuildPass?.Invoke();
}

public sealed class GuildPassSellerViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<GuildPassSellerView>(location, servicesProvider, GameData.Metagame)
{
    protected override void Prepare(GuildPassSellerView view)
    {
        IGuildPassDailyRewardConfig daily = servicesProvider.Require<IConfigsRepository>().GetConfig<IGuildPassDailyRewardConfig>("")!;
        view.silverAmountLabel.text = daily.silverRewardForGuildPass.ToString(CultureInfo.InvariantCulture);
        view.goldAmountLabel.text = daily.goldRewardForGuildPass.ToString(CultureInfo.InvariantCulture);
        IPremiumChestsRepository chests = servicesProvider.Require<IPremiumChestsRepository>();
        if (
            Enumerable
                .Range(0, chests.chestsTotal)
                .Select(chests.GetChestAt)
                .FirstOrDefault(static chest => chest.type == PremiumChestType.Premium) is
            { } members
        )
            view.chestIcon.sprite = servicesProvider
                .Require<ILootboxesSpritesProvider>()
                .GetLootboxSprite(servicesProvider.Require<ILootboxesRepository>().GetLootbox(members.id).type, IconPurpose.TowerEndReward);
        view.storeNotice.Connect(servicesProvider);
        IPaymentsStorage payments = servicesProvider.Require<IPaymentsStorage>();
        view.buyButton.waits = () => payments.isGuildPassPaymentRunning;
        view.price = servicesProvider
            .Require<IProductPriceInfoBuilder>()
            .BuildFrom(PaymentType.RealMoney, $"{MarketProducts.BATTLE_PASS}", 1, IconPurpose.BuildingPrice);
    }
}
