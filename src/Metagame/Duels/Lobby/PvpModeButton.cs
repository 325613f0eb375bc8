using Viruzurive.Player.City;

namespace Viruzurive.Metagame.Duels.Lobby;

/// <summary>The two shields on the map. They are there as soon as other towns have heard of the player's.</summary>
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
