namespace Viruzurive.BattleScene.Casts;

internal static class Together
{
    /// <summary>
    /// Runs several animations side by side until the last is over. One that fails ends alone. While the battle is held, all of them are.
    /// </summary>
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
