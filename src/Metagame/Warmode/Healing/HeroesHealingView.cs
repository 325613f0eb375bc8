/*
 * Puts up the dialog that asks what to do with wounded heroes and reports the answer as a
 * HeroesHealingMethodType. The template builds the window and ties its buttons to the view, and
 * the loader hands the view to whoever asks. ShowWith takes over a content object, draws portraits
 * and price from it, and follows its events while the heroes recover. The view doesn't heal or
 * charge anybody: it raises OnHealingMethodSelected and leaves the rest to the listener.
 */
using Viruzurive.BattleScene;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.Warmode.Healing;

public interface IHeroesHealingView
{
    /// <summary>
    /// Carries Paid or KeepDamaged from the two buttons, and None when the window is closed. The
    /// two buttons leave the window open, so the listener has to hide it.
    /// </summary>
    event Action<HeroesHealingMethodType> OnHealingMethodSelected;

    /// <summary>
    /// The view owns the content from here on and releases it when it gets another or becomes
    /// inactive. Give it a new content each time: one that is already shown would be released first
    /// and then used.
    /// </summary>
    void ShowWith(IHeroesHealingViewContent content);
    void CloseInstantly();
}

public interface IHeroesHealingViewLoader
{
    /// <summary>
    /// The callback may get null, so the caller must be ready to go on without a view.
    /// </summary>
    void LoadView(Action<IHeroesHealingView?> loadedCallback);
}

public sealed class HeroesHealingViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IHeroesHealingView>(location, servicesProvider, GameData.Metagame),
        IHeroesHealingViewLoader;

/// <summary>Asks what to do with wounded heroes before a battle: heal them, let them fight as they are, or go back.</summary>
public sealed class HeroesHealingView : Widget, IHeroesHealingView
{
    /// <summary>
    /// Null while nothing is shown, which is why the avatars' handlers ask with "?.".
    /// </summary>
    private IHeroesHealingViewContent? viewContent;

    public event Action<HeroesHealingMethodType>? OnHealingMethodSelected;

    public required LocalizedText about { get; init; }
    public required UserHeroAvatar[] avatars { get; init; }

    /// <summary>The button that heals the heroes for its price, which is its text.</summary>
    public required Button paidButton { get; init; }

    public void ShowWith(IHeroesHealingViewContent content)
    {
        viewContent?.Release();
        viewContent = content;
        FillHeroPortraits(content);
        // Reads the content from the field, not from a parameter, so the field has to be set
        // before this call.
        FillHealPrice();
        content.OnDamagedHeroHealthChanged += SetUserHeroHealth;
        content.OnDamagedHeroHealthRestoreTimeChanged += SetUserHeroHealthRestoreTime;
        WhenFree(Open);
    }

    /// <summary>
    /// Leaves the window open, because the payment may fail and the player is then asked again.
    /// </summary>
    public void PaidMethodSelected() => OnHealingMethodSelected?.Invoke(HeroesHealingMethodType.Paid);

    public void KeepDamagedMethodSelected() => OnHealingMethodSelected?.Invoke(HeroesHealingMethodType.KeepDamaged);

    /// <summary>Closes the window and always answers the caller, however the window was closed.</summary>
    public override void Close()
    {
        // A None that follows a decision does no harm: the selector forgets its callback at the
        // first answer.
        OnHealingMethodSelected?.Invoke(HeroesHealingMethodType.None);
        base.Close();
    }

    protected override void Created()
    {
        base.Created();
        // The handlers are added once for the view's whole life. They read the field and the
        // avatar's name when they run, so they fit whatever content is shown by then.
        foreach (UserHeroAvatar avatar in avatars)
        {
            avatar.disabledDoubleClick = true;
            avatar.OnHoldStart += _ => viewContent?.ShowHeroInfo(avatar.sceneObject.name, Alignment.Right);
            avatar.OnHoldFinish += _ => viewContent?.HideHeroInfo();
            avatar.OnClicked += _ => viewContent?.ShowHeroInfo(avatar.sceneObject.name, Alignment.Center);
        }
    }

    protected override void OnBecameInactive()
    {
        viewContent?.HideHeroInfo(); // he may still be held
        viewContent?.Release();
        // Without this the next ShowWith would release the same content a second time.
        viewContent = null;
    }

    private void FillHeroPortraits(IHeroesHealingViewContent content)
    {
        // Goes over the avatars, not the heroes, so that those left over are emptied and hidden:
        // with two heroes and three avatars, the third disappears.
        for (int i = 0; i < avatars.Length; i++)
        {
            avatars[i].Clear();
            avatars[i].sceneObject.active = i < content.damagedHeroesTotal;
            if (i >= content.damagedHeroesTotal)
                continue;
            DamagedHeroInfo hero = content.GetDamagedHeroAt(i);
            hero.avatar.ConnectToPortrait(avatars[i]);
            // The name is the key by which Find and the touch handlers know the hero, so it must
            // be the id that the content's events carry.
            avatars[i].sceneObject.name = hero.id;
            avatars[i].SetHealthPercent(hero.healthPercent);
        }
    }

    private void FillHealPrice()
    {
        // While the player thinks about it, his heroes may have recovered.
        bool isAnybodyHurt = viewContent!.isAnybodyHurt;
        about.key = isAnybodyHurt ? "default/ID_HEAL_TEAM_ABOUT" : "default/ID_HEAL_TEAM_WELL";
        paidButton.sceneObject.active = isAnybodyHurt;
        DamagedHeroesHealPrice price = viewContent.healPrice;
        // An amount of 0, which the content also gives when there is no bill, reads as free and
        // shows no currency.
        paidButton.Label().Get<LocalizedText>().key = price.amount < 1 ? "default/ID_HEAL_ALL_FREE" : "default/ID_HEAL_ALL";
        if (price.amount > 0)
            paidButton.Label().ShowPrice(price.currency, price.amount, price.currencyIcon);
    }

    private void SetUserHeroHealth(string heroId, float healthPercent)
    {
        // The price is filled again even if no portrait has this id, since it depends on the
        // health of the whole team.
        Find(heroId)?.SetHealthPercent(healthPercent);
        FillHealPrice();
    }

    private void SetUserHeroHealthRestoreTime(string heroId, int timeLeft) => Find(heroId)?.SetHealthRestoreTime(timeLeft);

    private UserHeroAvatar? Find(string heroId) => Array.Find(avatars, avatar => avatar.sceneObject.name == heroId);
}

internal sealed class HeroesHealingTemplate : ViewTemplate<HeroesHealingView>
{
    /// <summary>
    /// How many portraits are built, and so how many heroes the dialog can show at most.
    /// </summary>
    private const int Heroes = 3;

    public override string path => "Metagame/UI/Dialogs/HealHeroesDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("HealHeroesDialog", parent, 560);
        window.AddTitle("default/ID_HEAL_TEAM_TITLE");
        Label about = window.content.AddText(TextStyles.Message, "default/ID_HEAL_TEAM_ABOUT", new(.5f), wraps: true);
        Row heroes = window.content.AddRow(20, "Wounded").Taking(height: TeamPortraits.Size + 8);
        UserHeroAvatar[] avatars = [.. Enumerable.Range(0, Heroes).Select(_ => heroes.transform.AddUserHeroAvatar("Hero"))];
        Row buttons = window.AddButtons();
        // The price button's text is a first one: FillHealPrice chooses it anew at each showing
        // and each change of health.
        Button keep = buttons.transform.AddButton(ButtonKind.Second, "default/ID_FIGHT_WOUNDED"),
            pay = buttons.transform.AddButton(ButtonKind.Price, "default/ID_HEAL_ALL", name: "Heal");
        HeroesHealingView view = window.top.Add(
            new HeroesHealingView
            {
                bornVisible = false,
                fadeBackground = true,
                animatedPart = window.animatedPart,
                about = about.Get<LocalizedText>(),
                avatars = avatars,
                paidButton = pay,
            }
        );
        (keep.clicked, pay.clicked) = (view.KeepDamagedMethodSelected, view.PaidMethodSelected);
        // Goes through Close, so that leaving by this button also answers None.
        window.AddClose(view.Close);
        return window.top;
    }
}
