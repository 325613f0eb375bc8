namespace Viruzurive.PlayerView.Heroes.LevelUp;

public interface IHeroesLevelUpController
{
    /// <summary>Nobody has a level left to take.</summary>
    event Action? OnHeroesUpgraded;

    /// <summary>Lets the player take all levels that his heroes have reached.</summary>
    void ReturnToMetagame();
}

public interface IHeroesLevelUpView
{
    /// <summary>With the side that was chosen, 0 for the left.</summary>
    event Action<int>? OnAccept;
    void Open();
    void Close();
    void SetHeroInfo(IUpgradedHeroInfo info);
}

public interface IHeroesLevelUpViewLoader
{
    void LoadView(Action<IHeroesLevelUpView?> loadedCallback);
}

public sealed class HeroesLevelUpViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IHeroesLevelUpView>(location, servicesProvider, GameData.Metagame), IHeroesLevelUpViewLoader;

public sealed class HeroesLevelUpController(IHeroesLevelUpModel model, IHeroesLevelUpViewLoader viewLoader) : ObjectUnderProfiler, IHeroesLevelUpController
{
    private IAudioPlayer? audioPlayer;
    private IHeroesLevelUpView? view;

    public event Action? OnHeroesUpgraded;

    public void SetAudioPlayer(IAudioPlayer? player) => audioPlayer = player;
    public void ReturnToMetagame() => DoLevelUp();

    private void DoLevelUp()
    {
        if (!model.hasUpgradedHeroes)
        {
            view?.Close();
            OnHeroesUpgraded?.Invoke();
        }
        else if (view is not null) ShowView();
        else viewLoader.LoadView(loaded =>
        {
            // Without a window the levels wait; whoever waits for them must not.
            if (loaded is null)
            {
                OnHeroesUpgraded?.Invoke();
                return;
            }
            if (view is null) (view = loaded).OnAccept += LevelUpAccepted;
            ShowView();
        });
    }

    private void ShowView()
    {
        audioPlayer?.PlaySound("level_up_open");
        view!.SetHeroInfo(model.pendingHeroInfo!);
        view.Open();
    }

    private void LevelUpAccepted(int selectedParamIndex)
    {
        model.UpgradeHero(selectedParamIndex);
        DoLevelUp();
    }
}
