namespace Viruzurive.BattleScene.Casts;

internal static class Together
{
    /// <summary>Several things side by side, until the last is over. One that fails ends alone. Whoever holds the battle holds what follows.</summary>
    public static IEnumerator ShowTogether(this SceneManager scene, IEnumerable<IEnumerator> shows)
    {
        List<Routine> running = [.. shows.Select(show => scene.groundView.StartRoutine(show))];
        while (running.Exists(show => !show.ended))
        {
            yield return scene.status.WaitWhileLocked();
            yield return null;
        }
    }
}
