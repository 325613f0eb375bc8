/*
 * Opens a window with the heroes that a filter picks and reports the one the player chooses.
 * Activate leads to ShowView, which fills the window before opening it, and from then on health
 * events go straight to the panels. The callback and the health provider belong to one opening: a
 * choice uses up the callback, and closing drops both.
 */
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;

namespace Viruzurive.PlayerView.Heroes.List;

public interface IHeroesListModel
{
    IEnumerable<string> GetHeroes(IHeroesFilter filter);
}

public sealed class HeroesListModel(IHeroesRepository heroesRepository) : ObjectUnderProfiler, IHeroesListModel
{
    public IEnumerable<string> GetHeroes(IHeroesFilter filter) => filter.Select(heroesRepository);
}

public sealed class HeroesListController(IHeroesListModel model, IHeroesListViewLoader viewLoader)
    : ObjectUnderProfiler,
        IHeroesList,
        IReleasable
{
    private readonly KeptView<IHeroesListView> window = new(viewLoader.LoadView);
    private Action<string>? resultCallback;
    private IHeroesHealthProvider? healthProvider;

    public event Action? OnReleased;

    public void Activate(string headerId, IHeroesFilter filter, IHeroesHealthProvider? healthProvider, Action<string>? selectedCallback) =>
        window.Use(
            _ => ShowView(headerId, filter, healthProvider, selectedCallback),
            loaded =>
            {
                loaded.OnHeroSelected += HeroSelected;
                loaded.OnViewClosed += ViewClosed;
            }
        );

    public void Release()
    {
        StopFollowingHealth();
        OnReleased?.Invoke();
    }

    private void ShowView(string headerId, IHeroesFilter filter, IHeroesHealthProvider? health, Action<string>? selectedCallback)
    {
        // The list can be asked for again while it still follows another provider, which would
        // otherwise go on changing the panels.
        StopFollowingHealth();
        // Set before the loop below, because HeroHealthChanged asks this field for the maximum.
        healthProvider = health;
        if (health is not null)
        {
            health.OnHeroHealthChanged += HeroHealthChanged;
            health.OnHeroHealthRestoreTimeChanged += HeroHealthRestoreTimeChanged;
        }
        resultCallback = selectedCallback;
        window.view!.SetHeaderId(headerId);
        // Copied into an array, since the ids are gone through twice and a lazy sequence would run
        // the filter again.
        string[] heroes = [.. model.GetHeroes(filter)];
        window.view.ShowHeroes(heroes);
        foreach (string id in heroes)
            if (health is null)
                window.view.ShowHeroesHealth(id, false);
            else
                HeroHealthChanged(id, health.GetHeroHealth(id));
        window.view.Open();
    }

    private void HeroSelected(string heroId)
    {
        // The list is still seen while it closes. Whoever is clicked then comes too late.
        Action<string>? callback = resultCallback;
        resultCallback = null;
        callback?.Invoke(heroId);
        window.view!.Close();
    }

    /// <summary>
    /// A hero at full health shows neither curtain nor time. Otherwise his share is passed on: 30
    /// of 120 gives 0.25. Without the cast, whole numbers would divide to 0.
    /// </summary>
    private void HeroHealthChanged(string heroId, int health)
    {
        int most = healthProvider!.GetHeroMaxHealth(heroId);
        window.view!.ShowHeroesHealth(heroId, health != most);
        if (health != most)
            window.view.SetHeroHealth(heroId, health / (float)most);
    }

    private void HeroHealthRestoreTimeChanged(string heroId, int seconds) => window.view!.SetHeroHealthRestoreTime(heroId, seconds);

    private void ViewClosed()
    {
        // Without this the provider would still call into a closed list.
        StopFollowingHealth();
        resultCallback = null;
    }

    private void StopFollowingHealth()
    {
        if (healthProvider is null)
            return;
        healthProvider.OnHeroHealthChanged -= HeroHealthChanged;
        healthProvider.OnHeroHealthRestoreTimeChanged -= HeroHealthRestoreTimeChanged;
        healthProvider = null;
    }
}
