namespace Viruzurive.Game.Metagame.Equipment.Skins;

public interface IHeroSkinController
{
    void OnEvent(IHeroSkinEvent happened);
}
