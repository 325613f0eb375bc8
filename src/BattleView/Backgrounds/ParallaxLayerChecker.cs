using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleView.Backgrounds;

/// <summary>Marks what helps to draw a layer and is no part of it.</summary>
public sealed class ParallaxLayerChecker : ComponentUnderProfiler;
