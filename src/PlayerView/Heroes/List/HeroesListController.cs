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

public sealed class HeroesListController(IHeroesListModel model, IHeroesListViewLoader viewLoader) : ObjectUnderProfiler, IHeroesList, IReleasable
{
    private Action<string>? resultCallback;
    private IHeroesListView? view;
    private IHeroesHealthProvider? healthProvider;

    public event Action? OnReleased;

    public void Activate(string headerId, IHeroesFilter filter, IHeroesHealthProvider? healthProvider, Action<string>? selectedCallback)
    {
        if (view is not null)
        {
            ShowView(headerId, filter, healthProvider, selectedCallback);
            return;
        }
        viewLoader.LoadView(loaded =>
        {
            if (loaded is null) return;
            if (view is null)
            {
                view = loaded;
                view.OnHeroSelected += HeroSelected;
                view.OnViewClosed += ViewClosed;
            }
            ShowView(headerId, filter, healthProvider, selectedCallback);
        });
    }

    public void Release()
    {
        StopFollowingHealth();
        OnReleased?.Invoke();
    }

    private void ShowView(string headerId, IHeroesFilter filter, IHeroesHealthProvider? health, Action<string>? selectedCallback)
    {
        StopFollowingHealth();
        healthProvider = health;
        if (health is not null)
        {
            health.OnHeroHealthChanged += HeroHealthChanged;
            health.OnHeroHealthRestoreTimeChanged += HeroHealthRestoreTimeChanged;
        }
        resultCallback = selectedCallback;
        view!.SetHeaderId(headerId);
        string[] heroes = [.. model.GetHeroes(filter)];
        view.ShowHeroes(heroes);
        foreach (string id in heroes)
            if (health is null) view.ShowHeroesHealth(id, false);
            else HeroHealthChanged(id, health.GetHeroHealth(id));
        view.Open();
    }

    private void HeroSelected(string heroId)
    {
        resultCallback?.Invoke(heroId);
        view!.Close();
    }

    private void HeroHealthChanged(string heroId, int health)
    {
        int most = healthProvider!.GetHeroMaxHealth(heroId);
        view!.ShowHeroesHealth(heroId, health != most);
        if (health != most) view.SetHeroHealth(heroId, health / (float)most);
    }

    private void HeroHealthRestoreTimeChanged(string heroId, int seconds) => view!.SetHeroHealthRestoreTime(heroId, seconds);

    private void ViewClosed()
    {
        StopFollowingHealth();
        resultCallback = null;
    }

    private void StopFollowingHealth()
    {
        if (healthProvider is null) return;
        healthProvider.OnHeroHealthChanged -= HeroHealthChanged;
        healthProvider.OnHeroHealthRestoreTimeChanged -= HeroHealthRestoreTimeChanged;
        healthProvider = null;
    }
}
