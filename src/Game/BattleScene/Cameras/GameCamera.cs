/*
 * Holds the two scene cameras and answers the battle's camera calls without moving either. The
 * look calls that take an onDone invoke it at once, so a caller that waits for the camera goes on
 * within the same call.
 */
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Engine.Pictures;
using Viruzurive.Game.Core.Lifetime;

namespace Viruzurive.Game.BattleScene.Cameras;

/// <summary>Leads the battle's cameras.</summary>
public sealed class GameCamera : ComponentUnderProfiler, IBattleCamera
{
    public required Camera sceneCamera { get; init; }
    public required Camera effectCamera { get; init; }

    public void StopMoveTween() { }
    public void EnableUserInput(bool enable) { }
    /// <summary>
    /// The place of the scene camera, not of the effect camera.
    /// </summary>
    public Vector3 GetWorldPos() => sceneCamera.transform.position;
    public void LookAtInstant(Vector3 pos) { }
    public void LookAtWorld(Vector3 pos, Action? onDone, bool overrideTotorialLock) => onDone?.Invoke();
    public void LookAtUnit(Unit? unit, Action? onDone) => onDone?.Invoke();
    public void TotorialLookAtCell(Viruzurive.Common.Vectors.IntVector2 pos, Action? onDone) => onDone?.Invoke();
}
