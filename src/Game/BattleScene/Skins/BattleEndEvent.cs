namespace Viruzurive.Game.BattleScene.Skins;

/// <param name="round">0 in the first.</param>
public sealed record BattleEndEvent(bool win, int round) : IHeroSkinEvent;
