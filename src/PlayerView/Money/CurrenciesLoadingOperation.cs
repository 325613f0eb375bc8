/*
 * Sets up the player's wallet while the game loads. Perform first sees that the purse has its
 * starting amounts, then builds a dictionary of the configured currencies with their icons, and
 * joins both with the statistics in a CurrencyRepository. The wallet is registered as a common
 * service and, if there is a UIManager, reaches it through a Payer. All this happens before the
 * single yield.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Money;
using Viruzurive.Player.Statistics;

namespace Viruzurive.PlayerView.Money;

public sealed class CurrenciesLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IPurse purse = servicesProvider.Require<IPurse>();
        IConfigsRepository configs = servicesProvider.Require<IConfigsRepository>();
        // The starting amounts go straight into the purse before the wallet exists, so the wallet
        // doesn't report them as changes.
        if (!purse.IsInitialized())
            Fill(purse, configs.GetConfig<ICurrenciesDefaultValuesConfig>("")!);
        CurrencyDictionary dictionary = CreateDictionary(
            configs.GetConfig<ICurrencyConfig>("")!,
            servicesProvider.Get<ISpritesSheet>(SubsystemIdentity.COMMON_SPRITES)
        );
        CurrencyRepository wallet = new(dictionary, purse, servicesProvider.Require<ICurrenciesStatistics>());
        servicesProvider.Register(wallet, GameData.Common);
        if (servicesProvider.Get<UIManager>() is { } windows)
            windows.payer = new Payer(wallet);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    /// <summary>Gives a new player his first money. This happens once for each profile.</summary>
    private static void Fill(IPurse purse, ICurrenciesDefaultValuesConfig config)
    {
        foreach (ICurrencyDefaultValue start in config.GetDefaultValues())
            purse.SetCurrencyAmount(start.currencyID, start.value);
        // Set last, so that a failure in the loop above leaves the purse unmarked and it isn't
        // taken for a filled one.
        purse.SetInitialized();
    }

    private static CurrencyDictionary CreateDictionary(ICurrencyConfig config, ISpritesSheet? pictures)
    {
        CurrencyDictionary dictionary = new();
        for (int i = 0; i < config.currenciesTotal; i++)
        {
            Dictionary<IconPurpose, Sprite> sprites = [];
            // A purpose without a sprite name or a picture gets no entry, so whoever reads the
            // sprites must expect missing keys. Without a sprite sheet the set stays empty, but
            // the currency is still added.
            foreach (IconPurpose purpose in Enum.GetValues<IconPurpose>())
                if (config.GetCurrencySpriteName(i, purpose) is { } name && pictures?.GetSpriteBy(name) is { } sprite)
                    sprites[purpose] = sprite;
            dictionary.AddNewCurrency(
                config.GetCurrencyIdAt(i),
                config.GetCurrencyNameAt(i),
                config.IsCurrencyInfiniteAt(i),
                config.GetCurrencyValue(i),
                config.GetCurrencyTypeAt(i),
                sprites,
                config.GetCurrencyTextIconIndex(i),
                config.GetCurrencyDescriptionAt(i),
                config.GetCurrencyStorageBuildingName(i)
            );
        }
        return dictionary;
    }
}
