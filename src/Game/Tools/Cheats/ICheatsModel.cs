using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.PlayerView.Equipment.Skins;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Game.Tools.Cheats;

/// <summary>Connects the developers' panel with town and map once they are loaded. It only exists for developers.</summary>
public interface ICheatsModel
{
    /// <summary>Names the map's view: until it is destroyed, what is done in the panel is seen on the map at once.</summary>
    void SetWarmodeView(IWarmodeView view);
    void SetHolesRepository(IHolesRepository? repository);
    void SetEventRunnerBuilder(RegimeEventsAutoRunnerBuilder builder);
    void SetTutorial(ITutorial tutorial);
    void SetHeroSkin(IHeroSkinModel heroSkinModel);
}
