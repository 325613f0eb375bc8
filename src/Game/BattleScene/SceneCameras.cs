using Viruzurive.Engine.Pictures;

namespace Viruzurive.Game.BattleScene;

/// <param name="main">Sees the battlefield.</param>
/// <param name="effects">Sees what hovers over it.</param>
public sealed record SceneCameras(Camera main, Camera effects);
