using System.Diagnostics;
using Viruzurive.Common.Chance;
using Viruzurive.Engine.Stores;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Lessons;

namespace Viruzurive.Bench.Campaign;

/// <summary>
/// A simulated player who plays sensibly, without great skill. All that he does takes time, by which the game's clock goes on.
/// </summary>
internal sealed class Mayor : IDisposable
{
    public const int Day = 24 * 60 * 60;

    private string folder;
    private readonly int seed;
    private int lives;

    /// <param name="start">The time of the first evening, in seconds since 1970 UTC.</param>
    public Mayor(string folder, Habit habit, int seed, int start)
    {
        (this.folder, this.habit, this.seed, this.start) = (folder, habit, seed, start);
        // The player has already finished all lessons.
        using (PreferenceStore preferences = new(folder))
            TutorialStorage.LearnAll(preferences);
        game = new(folder, start, seed);
        ledger = new(this);
        diary = new(this);
        letters = new(this);
    }

    public Habit habit { get; }
    public int start { get; }
    public WindowlessGame game { get; private set; }
    public Diary diary { get; }
    public Ledger ledger { get; }
    public Letters letters { get; }

    /// <summary>The evenings that are reported.</summary>
    public IEnumerable<EveningReport> evenings =>
        habit.DaysAfter == 0 ? diary.Evenings : diary.Evenings.Where(evening => lastChapterEnded > 0 && evening.Day > lastChapterEnded);

    /// <summary>How many minutes the player has left today.</summary>
    public double minutesLeft { get; private set; }
    public int today => (game.clock.gameTime - start) / Day + 1;

    /// <summary>The day on which his last chapter ended; 0 before it.</summary>
    public int lastChapterEnded { get; private set; }

    /// <summary>Whether the player has finished what his habit asks for, and stops playing.</summary>
    public bool isDone { get; private set; }

    /// <param name="isKilled">Whether the game is killed each morning, so that only what it has stored remains.</param>
    public void Play(int days, bool isKilled = false)
    {
        for (int day = today; day <= days && !isDone; day++)
        {
            if (isKilled)
                Reopen(isKilled);
            game.chance.State = new RandomGenerator(unchecked(seed * 1_000_003 + day)).State;
            game.clock.Pass(start + (day - 1) * Day - game.clock.gameTime);
            game.EndFrame();
            if (!habit.PlaysOn(game.clock.gameTime))
                continue;
            SpendEvening();
        }
    }

    /// <summary>Called whenever the game was started anew, so that listeners can subscribe to the new one.</summary>
    public Action? Reopened { get; set; }

    public void PlayDay(int day, Action reopened)
    {
        Reopened = reopened;
        game.chance.State = new RandomGenerator(unchecked(seed * 1_000_003 + day)).State;
        game.clock.Pass(start + (day - 1) * Day - game.clock.gameTime);
        game.EndFrame();
        SpendEvening();
    }

    public void EndCampaign()
    {
        if (lastChapterEnded > 0)
            return;
        lastChapterEnded = today;
        isDone = habit.DaysAfter == 0;
    }

    public void Spend(double minutes)
    {
        minutesLeft -= minutes;
        ledger.Spend(minutes);
        game.clock.Pass((int)(minutes * 60));
        game.EndFrame();
    }

    /// <summary>Ends the game and starts it again.</summary>
    public void Reopen(bool isKilled = false)
    {
        int now = game.clock.gameTime;
        RandomState drawn = game.chance.State;
        diary.Close();
        if (isKilled)
            folder = CopyStored();
        game.Dispose();
        game = new(folder, now, seed, start);
        game.chance.State = drawn;
        diary.Open();
        Reopened?.Invoke();
    }

    private void SpendEvening()
    {
        minutesLeft = habit.Minutes;
        Evening.Spend(this);
        diary.EndDay();
        if (lastChapterEnded > 0 && today >= lastChapterEnded + habit.DaysAfter)
            isDone = true;
    }

    /// <summary>Copies the saved files while the game still runs, as they would be found after a crash.</summary>
    private string CopyStored()
    {
        DirectoryInfo next = Directory.CreateDirectory(Path.Combine(folder, $"life {++lives}"));
        // The running game lets no other .NET program read its files.
        using Process copying = Process.Start("cp", [.. Directory.GetFiles(folder, "*.txt"), next.FullName]);
        copying.WaitForExit();
        return next.FullName;
    }

    public void Dispose()
    {
        diary.Close();
        game.Dispose();
    }
}
