using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.PlayerView.Heroes.LevelUp;

namespace Viruzurive.PlayerView.Heroes.Premium;

public interface IHeroPremiumLevelUpAccessValidator
{
    void ValidateAccessGrantedFor(IHero hero, Action<bool> completedCallback);
}

public interface IHeroPremiumLevelUpAction
{
    void ExecuteFor(IHero hero, Action completedCallback);
}

public interface IHeroPremiumLevelUpAttemptsProvider
{
    /// <param name="resultCallback">With the levels that the player has bought. Not called when he buys none.</param>
    void RequestLevelUpAttemptsFor(IHero hero, Action<int>? resultCallback);
}

/// <summary>Several levels for a price, and a gift for each: asked for on the hero's card.</summary>
public sealed class HeroPremiumLevelUpFlow : ObjectUnderProfiler, IReleasable
{
    private readonly IHeroPremiumLevelUpRequestProvider requestProvider;
    private readonly IHeroPremiumLevelUpAccessValidator accessValidator;
    private readonly IHeroPremiumLevelUpAction levelUpAction;

    public HeroPremiumLevelUpFlow(IHeroPremiumLevelUpRequestProvider requestProvider, IHeroPremiumLevelUpAccessValidator accessValidator, IHeroPremiumLevelUpAction levelUpAction)
    {
        (this.requestProvider, this.accessValidator, this.levelUpAction) = (requestProvider, accessValidator, levelUpAction);
        requestProvider.OnHeroPremiumLevelUpRequestPerformed += TryPerformHeroPremiumLevelUp;
    }

    public void Release() => requestProvider.OnHeroPremiumLevelUpRequestPerformed -= TryPerformHeroPremiumLevelUp;

    private void TryPerformHeroPremiumLevelUp(IHero hero, Action completedCallback) => accessValidator.ValidateAccessGrantedFor(hero, granted =>
    {
        if (granted) levelUpAction.ExecuteFor(hero, completedCallback);
    });
}

public sealed class HeroPremiumLevelUpAccessValidator(IMessageDialog messageDialog, IInterpreter interpreter) : ObjectUnderProfiler, IHeroPremiumLevelUpAccessValidator
{
    public void ValidateAccessGrantedFor(IHero hero, Action<bool> completedCallback)
    {
        if (hero.currentLevel < hero.levelMax) completedCallback(true);
        else messageDialog.ShowMessage(interpreter.Translate("default/ID_HERO_MAX_LEVEL_ACHIEVED").Replace("{0}", hero.levelMax.ToString(CultureInfo.InvariantCulture)), () => completedCallback(false));
    }
}

/// <summary>Gives the experience that the levels need. The player then takes them one by one.</summary>
public sealed class HeroPremiumLevelUpAction(IHeroPremiumLevelUpAttemptsProvider attemptsProvider, IHeroesLevelUpController levelUpController, IHeroLevelsConfig levelsConfig)
    : ObjectUnderProfiler, IHeroPremiumLevelUpAction
{
    private Action? actionCompletedCallback;

    public void ExecuteFor(IHero hero, Action completedCallback) => attemptsProvider.RequestLevelUpAttemptsFor(hero, attempts =>
    {
        if (attempts > 0) DoLevelUp(hero, attempts, completedCallback);
    });

    private void DoLevelUp(IHero hero, int attemptsTotal, Action completedCallback)
    {
        actionCompletedCallback = completedCallback;
        hero.experience = levelsConfig.GetMinLevelPoints(hero.currentLevel + attemptsTotal);
        levelUpController.OnHeroesUpgraded += FinishAction;
        levelUpController.ReturnToMetagame();
    }

    private void FinishAction()
    {
        levelUpController.OnHeroesUpgraded -= FinishAction;
        Action? completed = actionCompletedCallback;
        actionCompletedCallback = null;
        completed?.Invoke();
    }
}

public sealed class HeroPremiumLevelUpAttemptsProvider(
    IHeroPremiumLevelUpAttemptsPackSelector attemptsPackSelector, IHeroPremiumLevelUpAttemptsPackValidator packsValidator, IInGamePaymentTransaction paymentTransaction)
    : ObjectUnderProfiler, IHeroPremiumLevelUpAttemptsProvider
{
    private Action<int>? requestResultCallback;

    public void RequestLevelUpAttemptsFor(IHero hero, Action<int>? resultCallback) => attemptsPackSelector.Show(hero, pack => packsValidator.ValidatePackCanBeApplied(hero, pack, fits =>
    {
        if (fits) TryPurchaseAttemptsPack(pack, resultCallback);
    }));

    private void TryPurchaseAttemptsPack(HeroPremiumLevelUpAttemptPackSettings pack, Action<int>? resultCallback)
    {
        attemptsPackSelector.Close();
        requestResultCallback = resultCallback;
        UniversalBill bill = new();
        bill.AddCurrency(pack.priceCurrency, pack.priceCurrencyAmount);
        paymentTransaction.PerformPayment(new SimpleInGamePayment(bill), result =>
        {
            if (result.success) NotifyAttemptsReceived(pack.attemptsTotal);
        });
    }

    private void NotifyAttemptsReceived(int attemptsTotal)
    {
        Action<int>? received = requestResultCallback;
        requestResultCallback = null;
        received?.Invoke(attemptsTotal);
    }
}

/// <summary>Remembers that the player has ever bought a level.</summary>
public sealed class HeroPremiumLevelUpAttemptsProviderWithActivationSave(IHeroPremiumLevelUpAttemptsProvider defaultProvider, IHeroesPremiumFeaturesStorage storage)
    : ObjectUnderProfiler, IHeroPremiumLevelUpAttemptsProvider
{
    public void RequestLevelUpAttemptsFor(IHero hero, Action<int>? resultCallback) => defaultProvider.RequestLevelUpAttemptsFor(hero, attempts =>
    {
        if (attempts > 0) storage.premiumLevelUpUsed = true;
        resultCallback?.Invoke(attempts);
    });
}
