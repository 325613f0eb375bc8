using Viruzurive.Common.Chance;
using Viruzurive.Engine.Stores;
using Viruzurive.Game.Metagame.Tutorial;
using Viruzurive.Game.Start.Windowless;

namespace Viruzurive.Bench.Campaign;

/// <summary>Somebody who plays sensibly, without great skill. What he does costs him time, and the game's clock goes on meanwhile.</summary>
internal sealed class Player : IDisposable
{
    public const int Day = 24 * 60 * 60;

    private readonly string folder;
    private readonly int seed;
    private int lives;

    /// <param name="start">Seconds since 1970 UTC: the first evening.</param>
    public Player(string folder, Habit habit, int seed, int start)
    {
        (this.folder, this.habit, this.seed, this.start) = (folder, habit, seed, start);
        // He has had his lessons.
        using (PreferenceStore preferences = new(folder)) TutorialStorage.LearnAll(preferences);
        game = new(folder, start, seed);
        diary = new(this);
    }

    public Habit habit { get; }
    public int start { get; }
    public WindowlessGame game { get; private set; }
    public Diary diary { get; }

    /// <summary>Of today.</summary>
    public double minutesLeft { get; private set; }
    public int today => (game.clock.gameTime - start) / Day + 1;
    public bool isDone { get; set; }

    /// <param name="isKilled">The game dies each morning: only what it has stored goes on.</param>
    public void Play(int days, bool isKilled = false)
    {
        for (int day = today; day <= days && !isDone; day++)
        {
            game.clock.Pass(start + (day - 1) * Day - game.clock.gameTime);
            if (!habit.PlaysOn(game.clock.gameTime)) continue;
            if (isKilled) Reopen(isKilled);
            game.chance.State = new RandomGenerator(unchecked(seed * 1_000_003 + day)).State;
            minutesLeft = habit.Minutes;
            Evening.Spend(this);
            diary.EndDay();
        }
    }

    public void Spend(double minutes)
    {
        minutesLeft -= minutes;
        game.clock.Pass((int)(minutes * 60));
        game.EndFrame();
    }

    /// <summary>Ends the game and starts it again.</summary>
    public void Reopen(bool isKilled = false)
    {
        int now = game.clock.gameTime;
        RandomState drawn = game.chance.State;
        diary.Close();
        string stored = folder;
        if (isKilled)
        {
            stored = Path.Combine(folder, $"life {++lives}");
            Directory.CreateDirectory(stored);
            foreach (string file in Directory.GetFiles(lives == 1 ? folder : Path.Combine(folder, $"life {lives - 1}"))) File.Copy(file, Path.Combine(stored, Path.GetFileName(file)));
        }
        game.Dispose();
        game = new(stored, now, seed);
        game.chance.State = drawn;
        diary.Open();
    }

    public void Dispose()
    {
        diary.Close();
        game.Dispose();
    }
}
