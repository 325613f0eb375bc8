using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Motions;

/// <summary>A key pose of a movement, before it is fitted to what the hands hold.</summary>
/// <param name="Dropped">How far the hands have let go of what they hold, from 0 to 1.</param>
internal readonly record struct Step(float Seconds, Pose Pose, Ease Ease = Ease.Soft, Lead Lead = Lead.Thing, float Dropped = 0);
