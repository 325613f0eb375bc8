using Viruzurive.Player.City;

namespace Viruzurive.Metagame.Duels.Lobby;

/// <summary>The duels' button on the map, two shields. It appears once the duels are unlocked.</summary>
public sealed class PvpModeButton : ListeningObject
{
    private readonly SceneObject button;

    public PvpModeButton(SceneObject button, ICityLevelProvider levelProvider, int unlockCityLevel)
    {
        this.button = button;
        Show(levelProvider.currentCityLevel);
        Listen(() => levelProvider.OnCityLevelChanged += Show, () => levelProvider.OnCityLevelChanged -= Show);

        void Show(int level)
        {
            if (button.Exists())
                button.active = level >= unlockCityLevel;
        }
    }

    public bool isShown => button.Exists() && button.active;
}
