using Viruzurive.Game.BattleScene.Skins;

namespace Viruzurive.Game.Metagame.Equipment.Skins;

/// <summary>Lets the tasks count by which heroes earn their skins.</summary>
public interface IHeroSkinController : IHeroSkinEventHandler;
