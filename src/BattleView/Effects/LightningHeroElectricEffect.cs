namespace Viruzurive.BattleView.Effects;

/// <summary>Small sparks.</summary>
public sealed class LightningHeroElectricEffect() : HeroAmbientEffect("Internal/electric/electic_01");
