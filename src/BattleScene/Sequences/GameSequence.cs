namespace Viruzurive.BattleScene.Sequences;

/// <summary>One phase of a battle from its first banner to its last. It ends with the battlefield on which it runs.</summary>
public abstract class GameSequence : ObjectUnderProfiler
{
    protected SceneManager scene { get; } = SceneManager.Get ?? throw new InvalidOperationException("There is no battle on the screen.");

    public Routine Start() => scene.groundView.StartRoutine(Coroutine());

    protected abstract IEnumerator Coroutine();
}
