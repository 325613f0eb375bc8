namespace Viruzurive.BattleView.Effects;

/// <summary>Small flames.</summary>
public sealed class LavaHeroFireEffect() : HeroAmbientEffect("Internal/lava/lavaFireFx");
