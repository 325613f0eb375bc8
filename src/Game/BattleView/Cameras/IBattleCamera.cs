using Viruzurive.Engine.Pictures;

namespace Viruzurive.Game.BattleView.Cameras;

/// <summary>The component that leads the battle's cameras.</summary>
public interface IBattleCamera
{
    /// <summary>Sees what hovers over the battlefield.</summary>
    Camera effectCamera { get; }
}
