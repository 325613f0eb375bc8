using Viruzurive.Game.Metagame.MainScreen;

namespace Viruzurive.Game.BattleView.Menu;

/// <summary>The menu knows no more than any main screen.</summary>
public sealed class MainMenuModel : MetagameModel
{
    public sealed class Builder : Builder<MainMenuModel>
    {
        protected override MainMenuModel InstantiateModel() => new();
    }
}
