using Viruzurive.Core.Device;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Vip;

/// <summary>Keeps the album shut until the player has got gold from the store, and tells how it opens.</summary>
public sealed class AlbumLock(IGameServicesProvider services)
{
    private readonly IShopStorage storage = services.Require<IShopStorage>();
    private readonly ICoinsController coins = services.Require<ICoinsController>();
    private readonly IQuestionDialog questionDialog = services.Require<IQuestionDialog>();
    private readonly IMessageDialog messageDialog = services.Require<IMessageDialog>();

    public bool isOpen => storage.vipShopUnlocked;

    /// <summary>Leads to the gold, if the player can have any now.</summary>
    public void Explain()
    {
        if (coins.Sells(CurrencyIds.Gold))
            questionDialog.ShowQuestionId("default/ID_UNLOCK_VIP_SHOP_FIRST", yes =>
            {
                if (yes)
                    coins.Activate(CurrencyIds.Gold);
            });
        else
            messageDialog.ShowMessageId("default/ID_UNLOCK_VIP_SHOP_LATER", null);
    }
}
