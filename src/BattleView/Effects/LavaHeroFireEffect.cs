namespace Viruzurive.BattleView.Effects;

/// <summary>The small flames that come out of the lava hero now and then.</summary>
public sealed class LavaHeroFireEffect() : HeroAmbientEffect("Internal/lava/lavaFireFx");
