using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.Skirmish;

/// <summary>The skirmish menu's model, which adds nothing to that of all main screens.</summary>
public sealed class MainMenuModel : MetagameModel
{
    public sealed class Builder : Builder<MainMenuModel>
    {
        protected override MainMenuModel InstantiateModel() => new();
    }
}
