using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleView.Backgrounds;

/// <summary>Marks objects that only help to draw a layer and aren't part of it.</summary>
public sealed class ParallaxLayerChecker : ComponentUnderProfiler;
