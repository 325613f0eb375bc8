namespace Viruzurive.Common.Figures;

/// <summary>A pose at a moment of a clip.</summary>
public readonly record struct PoseKey(float Seconds, Pose Pose, Ease Ease = Ease.Soft);
