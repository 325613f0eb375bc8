/*
 * Keeps a panel for each hero and shows the ones asked for at each opening. The loader prepares
 * the view in a fixed order: first the panels of the repository's heroes, then their skins, which
 * need the panels to be there. Later calls find a panel by the hero's id, which is the name of its
 * scene object. Clicks carry the same id back, from the panel through OnHeroSelected.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Pictures;

namespace Viruzurive.PlayerView.Heroes.List;

public interface IHeroesListView
{
    event Action<string>? OnHeroSelected;
    event Action? OnViewClosed;
    void SetHeaderId(string headerId);
    void ShowHeroes(IReadOnlyList<string> heroesIds);
    void ShowHeroesHealth(string heroId, bool show);

    /// <param name="value">The hero's health, from 0 to 1.</param>
    void SetHeroHealth(string heroId, float value);
    void SetHeroHealthRestoreTime(string heroId, int seconds);
    void Open();
    void Close();
}

public interface IHeroesListViewLoader
{
    void LoadView(Action<IHeroesListView?> loadedCallback);
}

public sealed class HeroesListViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IHeroesListView>(location, servicesProvider, GameData.Metagame),
        IHeroesListViewLoader
{
    protected override void Prepare(IHeroesListView view)
    {
        if (view is not HeroesListView list)
            return;
        // Heroes without a short name are labelled with the full one.
        foreach (IHero hero in servicesProvider.Require<IHeroesRepository>().userHeroes)
            list.AddPanel(hero.id, hero.shortNameId.Length > 0 ? hero.shortNameId : hero.nameId, hero.avatarResource);
        list.FollowCoats(servicesProvider.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY));
    }
}

/// <summary>The list of heroes. It has a panel for every hero who may ever join, and each opening shows those that are asked for.</summary>
public sealed class HeroesListView : Widget, IHeroesListView
{
    private readonly List<HeroListPanel> panels = [];

    public event Action<string>? OnHeroSelected;
    public event Action? OnViewClosed;

    /// <summary>Makes a hero's panel below the given parent.</summary>
    public required Func<Transform, HeroListPanel> heroListPanelTemplate { get; init; }
    public required Transform heroPanelsParent { get; init; }
    public required LocalizedText headerLabel { get; init; }

    public void AddPanel(string heroId, string nameId, IHeroResource avatar)
    {
        HeroListPanel panel = heroListPanelTemplate(heroPanelsParent);
        // Find, Click and FollowCoats use this name as the hero's id, so the object must not be
        // renamed later.
        panel.sceneObject.name = heroId;
        panel.SetHeroName(nameId);
        avatar.ConnectToPortrait(panel);
        // OnHeroSelected is read at the click, so listeners that join after the panel was made are
        // called too.
        panel.OnClicked += id => OnHeroSelected?.Invoke(id);
        panels.Add(panel);
        panel.Hide();
    }

    /// <summary>Shows every hero in the skin that he wears, and follows changes.</summary>
    public void FollowCoats(IHeroesRepository heroes)
    {
        // A hero without an active skin keeps the picture that AddPanel gave him.
        foreach (HeroListPanel panel in panels)
            heroes.GetActiveSkin(panel.sceneObject.name)?.avatarResource.ConnectToPortrait(panel);
        Listen(() => heroes.OnHeroSkinChanged += Dress, () => heroes.OnHeroSkinChanged -= Dress);
    }

    public void SetHeaderId(string headerId) => headerLabel.key = headerId;

    /// <summary>
    /// The order of the ids has no effect: panels only turn on and off, and stay in the order in
    /// which they were added. An id without a panel is passed over.
    /// </summary>
    public void ShowHeroes(IReadOnlyList<string> heroesIds)
    {
        foreach (HeroListPanel panel in panels)
            panel.Hide();
        foreach (string id in heroesIds)
            Find(id)?.Show();
    }

    public void ShowHeroesHealth(string heroId, bool show) => Find(heroId)?.ShowHealth(show);

    public void SetHeroHealth(string heroId, float value) => Find(heroId)?.SetHealthValue(value);

    public void SetHeroHealthRestoreTime(string heroId, int seconds) => Find(heroId)?.SetHealthRestoreTime(seconds);

    public override void Open() => WhenFree(base.Open);

    protected override void OnBecameInactive()
    {
        // While isAwaited is set, going inactive doesn't count as closing: the panels stay as
        // ShowHeroes left them, and the controller keeps its callback and health provider.
        if (isAwaited)
            return;
        foreach (HeroListPanel panel in panels)
            panel.Hide();
        OnViewClosed?.Invoke();
    }

    /// <summary>
    /// The panel belongs to the hero, so it is looked up by his id, and only the picture comes from
    /// the coat.
    /// </summary>
    private void Dress(IHero hero, IHero coat)
    {
        if (Find(hero.id) is { } panel)
            coat.avatarResource.ConnectToPortrait(panel);
    }

    /// <summary>
    /// Gives null for a hero without a panel, and the callers then do nothing.
    /// </summary>
    private HeroListPanel? Find(string heroId) => panels.Find(panel => panel.sceneObject.name == heroId);
}

public sealed class HeroListPanel : ComponentUnderProfiler, IHeroPortrait
{
    /// <summary>Raised when the player touches a hero. The argument is the hero's id.</summary>
    public event Action<string>? OnClicked;

    public required Image heroAvatar { get; init; }
    public required LocalizedText heroName { get; init; }

    /// <summary>The curtain that covers the share of the hero's health that is missing.</summary>
    public required Image health { get; init; }
    public required TextTimerView healthRestoreTime { get; init; }

    public void Click() => OnClicked?.Invoke(sceneObject.name);

    public void Show() => sceneObject.active = true;

    public void Hide() => sceneObject.active = false;

    public void ShowHealth(bool show) => health.sceneObject.active = healthRestoreTime.sceneObject.active = show;

    /// <summary>
    /// Scales the curtain to the missing share: health 0.25 gives a height of 0.75, and full health
    /// gives 0.
    /// </summary>
    public void SetHealthValue(float value) => health.transform.localScale = new(1, 1 - value, 1);

    public void SetHealthRestoreTime(int seconds) => healthRestoreTime.time = seconds;

    public void SetHeroName(string nameId) => heroName.key = nameId;

    /// <summary>
    /// Gives null when the caller asks for a type that the image isn't.
    /// </summary>
    public T? GetRenderingComponent<T>()
        where T : class => heroAvatar as T;

    public T? GetBackRenderingComponent<T>()
        where T : class => null;
}
