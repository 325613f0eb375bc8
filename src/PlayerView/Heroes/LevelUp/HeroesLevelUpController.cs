namespace Viruzurive.PlayerView.Heroes.LevelUp;

public interface IHeroesLevelUpController
{
    /// <summary>The player has taken all levels that his heroes have reached.</summary>
    event Action? OnHeroesUpgraded;

    /// <summary>Lets the player take all levels that his heroes have reached.</summary>
    void ReturnToMetagame();
}

internal static class HeroesLevelUpEnd
{
    /// <summary>Lets the player take all levels, and then goes on.</summary>
    public static void TakeLevels(this IHeroesLevelUpController controller, Action taken)
    {
        controller.OnHeroesUpgraded += End;
        controller.ReturnToMetagame();

        void End()
        {
            controller.OnHeroesUpgraded -= End;
            taken();
        }
    }
}

public interface IHeroesLevelUpView
{
    /// <summary>The side that the player chose: 0 for the left.</summary>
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
    : ViewLoader<IHeroesLevelUpView>(location, servicesProvider, GameData.Metagame),
        IHeroesLevelUpViewLoader;

public sealed class HeroesLevelUpController(IHeroesLevelUpModel model, IHeroesLevelUpViewLoader viewLoader)
    : ObjectUnderProfiler,
        IHeroesLevelUpController
{
    private readonly KeptView<IHeroesLevelUpView> window = new(viewLoader.LoadView);
    private IAudioPlayer? audioPlayer;

    public event Action? OnHeroesUpgraded;

    public void SetAudioPlayer(IAudioPlayer player) => audioPlayer = player;

    public void ReturnToMetagame() => DoLevelUp();

    private void DoLevelUp()
    {
        if (!model.hasUpgradedHeroes)
        {
            window.view?.Close();
            OnHeroesUpgraded?.Invoke();
        }
        else
            // Without the window, the levels wait until the next time.
            window.Use(Show, loaded => loaded.OnAccept += LevelUpAccepted, missing: () => OnHeroesUpgraded?.Invoke());
    }

    private void Show(IHeroesLevelUpView shown)
    {
        audioPlayer?.PlaySound("level_up_open");
        shown.SetHeroInfo(model.pendingHeroInfo!);
        shown.Open();
    }

    private void LevelUpAccepted(int selectedParamIndex)
    {
        model.UpgradeHero(selectedParamIndex);
        DoLevelUp();
    }
}
