/*
 * Takes in battle events, such as a start or a kill.
 */
namespace Viruzurive.Game.BattleScene.Skins;

public interface IHeroSkinController
{
    void OnEvent(IHeroSkinEvent happened);
}
