using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.Skirmish;

/// <summary>The menu knows no more than any main screen.</summary>
public sealed class MainMenuModel : MetagameModel
{
    public sealed class Builder : Builder<MainMenuModel>
    {
        protected override MainMenuModel InstantiateModel() => new();
    }
}
