namespace Viruzurive.BattleView.Effects;

/// <summary>The small sparks that come out of the lightning hero now and then.</summary>
public sealed class LightningHeroElectricEffect() : HeroAmbientEffect("Internal/electric/electic_01");
