/*
 * Runs the window of a locked skin, from showing it to handing the skin over. Show loads or reuses
 * the view, fills it from the hero's task and follows the model's task changes while the window is
 * in use. Buying, taking for free and watching a film each check the task again at the click, and
 * all end in Provide, which gives the reward, closes the window and announces the skin. The
 * loading operation at the end creates the controller, registers it and passes it to the hero info
 * display.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Device;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.PlayerView.Equipment.Skins.Tasks;

namespace Viruzurive.PlayerView.Equipment.Skins.Window;

/// <param name="forFree">Whether the skin was earned rather than bought.</param>
public delegate void HeroSkinUnlockedDelegate(string skinId, bool forFree);

public delegate void HeroSkinViewControllerReleasedDelegate();

public interface IHeroSkinViewController
{
    /// <summary>
    /// Raised last, when the reward is given, the window told to close and the message shown. The
    /// flag is false for a purchase, and true for an earned skin or one completed by a film.
    /// </summary>
    event HeroSkinUnlockedDelegate? OnHeroSkinUnlocked;
    event HeroSkinViewControllerReleasedDelegate? OnReleased;
    void Show(IHero hero);
}

/// <summary>
/// The window of a skin that the player lacks: he can buy it, take it if it is earned, or watch a film that brings it closer.
/// </summary>
public sealed class HeroSkinViewController(
    IHeroSkinViewLoader viewLoader,
    IHeroSkinModel model,
    IInterpreter interpreter,
    IInGamePaymentTransaction paymentTransaction,
    IMessageDialog messageDialog,
    IInfoWidget infoWidget,
    IAdsProvider adsProvider,
    IAudioPlayer audioPlayer,
    HeroPropertiesHelper heroPropertiesHelper
) : ObjectUnderProfiler, IHeroSkinViewController, IReleasable
{
    private readonly KeptView<IHeroSkinView> window = new(viewLoader.LoadView);
    private IHero? activeHero;

    public event HeroSkinUnlockedDelegate? OnHeroSkinUnlocked;
    public event HeroSkinViewControllerReleasedDelegate? OnReleased;

    public void Show(IHero hero) => window.Use(_ => Fill(hero), Connect);

    /// <summary>
    /// OnReleased makes HeroSkinInfoDisplay drop its reference, so locked heroes get the plain card
    /// again.
    /// </summary>
    public void Release()
    {
        StopFollowing();
        OnReleased?.Invoke();
    }

    /// <summary>
    /// These handlers are not removed anywhere, so this must run once for each loaded view. A
    /// second run would handle each click twice.
    /// </summary>
    private void Connect(IHeroSkinView view)
    {
        view.OnBuyClicked += BuyClicked;
        view.OnFreeClicked += FreeClicked;
        view.OnViewAdClicked += ViewAdClicked;
        view.OnInfoClicked += InfoClicked;
        view.OnLeft += StopFollowing;
    }

    private void Fill(IHero hero)
    {
        // Set before anything else, because TaskChanged compares against it and NotifySkinUnlocked
        // takes the skin's name from it.
        activeHero = hero;
        Describe(hero);
        window.view!.Open();
        // Removing a handler that isn't attached does nothing, so this pair leaves exactly one
        // subscription however often Show is called.
        StopFollowing();
        model.OnTaskChanged += TaskChanged;
    }

    private void StopFollowing() => model.OnTaskChanged -= TaskChanged;

    /// <summary>The coat may be earned while the player looks at it, as by a house that is finished. Then it costs nothing any more.</summary>
    private void TaskChanged(IHeroSkinTask task)
    {
        // The model reports changes of any task, so those whose reward is another hero are passed
        // over.
        if (activeHero is { } hero && hero.id == task.reward)
            Describe(hero);
    }

    private void Describe(IHero hero) =>
        window.view?.Show(hero, hero.GetFinalMight(true, heroPropertiesHelper), model.FindTaskById(hero.id), interpreter);

    private void BuyClicked(string heroId)
    {
        // The task may have changed since the window was drawn. Checking again here keeps the
        // player from paying for a skin that has no price or is already earned.
        if (model.FindTaskById(heroId) is not { gold: > 0, isCompleted: false } task)
            return;
        paymentTransaction.PerformPayment(new SimpleInGamePayment(UniversalBill.Of("gold", task.gold)), result =>
        {
            // After a failed payment the window stays open and keeps following the task, so the
            // player can try again.
            if (!result.success)
                return;
            StopFollowing(); // the window goes as it is
            task.TotalComplete();
            Provide(task, unlockedForFree: false);
        });
    }

    private void FreeClicked(string heroId)
    {
        if (model.FindTaskById(heroId) is not { } task)
            return;
        // The same button serves both cases: an earned skin is handed over, an unearned one gets a
        // message with its condition.
        if (task.isCompleted)
            Provide(task, unlockedForFree: true);
        else
            messageDialog.ShowMessage(task.CreateDesc(interpreter), null);
    }

    private void ViewAdClicked(string heroId)
    {
        if (model.FindTaskById(heroId) is not { } task)
            return;
        if (!adsProvider.IsReady(Placement.HeroSkin))
            messageDialog.ShowMessageId("shop/ID_CHEST_ADS_WILL_BE_AVAILABLE_SOON", null);
        else
            adsProvider.Watch(Placement.HeroSkin, rewarded =>
            {
                if (!rewarded)
                    return;
                // One film is one step. If the task is still unfinished after it, nothing is
                // provided and the window stays open for the next film.
                task.Complete();
                if (task.isCompleted)
                    Provide(task, unlockedForFree: true);
            });
    }

    private void InfoClicked(string heroId) =>
        infoWidget.ShowWithText(interpreter.Translate("skins/skin_info_header"), interpreter.Translate("skins/skin_info_desc"));

    private void Provide(IHeroSkinTask task, bool unlockedForFree)
    {
        // The reward comes first, so that listeners of OnHeroSkinUnlocked find it already given.
        model.ProvideReward(task);
        window.view?.Close();
        NotifySkinUnlocked(task.reward, unlockedForFree);
    }

    private void NotifySkinUnlocked(string skinId, bool unlockedForFree)
    {
        audioPlayer.PlaySound("store_purchase");
        // Heroes with an empty short name are announced by their full one. The field is set by
        // then, since clicks come from a view that Fill has shown.
        string name = activeHero!.shortNameId.Length > 0 ? activeHero.shortNameId : activeHero.nameId;
        messageDialog.ShowMessage(interpreter.Translate("skins/skin_unlocked").Replace("{[VALUE]}", interpreter.Translate(name)), null);
        OnHeroSkinUnlocked?.Invoke(skinId, unlockedForFree);
    }
}

public sealed class HeroSkinUnlockViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        HeroSkinViewController controller = new(
            new HeroSkinViewLoader(new("Metagame/UI/Widgets/HeroSkinWidget"), servicesProvider),
            servicesProvider.Require<IHeroSkinModel>(),
            servicesProvider.Require<IInterpreter>(),
            servicesProvider.Require<IInGamePaymentTransaction>(),
            servicesProvider.Require<IMessageDialog>(),
            servicesProvider.Require<IInfoWidget>(),
            servicesProvider.Require<IAdsProvider>(),
            servicesProvider.Require<IAudioPlayer>(),
            servicesProvider.Require<HeroPropertiesHelper>()
        );
        servicesProvider.Register(controller, GameData.Metagame);
        // Until this call the display shows the card even for locked heroes. It must already be
        // registered when this operation runs.
        servicesProvider.Require<IHeroSkinInfoDisplay>().SetSkinViewController(controller);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        // Makes the method an iterator that waits for nothing: all the work above is done in its
        // first step.
        yield break;
    }
}
