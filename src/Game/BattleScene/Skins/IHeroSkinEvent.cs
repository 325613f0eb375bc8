namespace Viruzurive.Game.BattleScene.Skins;

/// <summary>Something that a task for a skin may count. It holds all that tasks ask about, and nothing of the battle itself.</summary>
public interface IHeroSkinEvent;
