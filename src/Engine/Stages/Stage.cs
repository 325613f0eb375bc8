using Viruzurive.Common.Chance;
using Viruzurive.Common.Pictures;
using Viruzurive.Common.Routines;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Screens;

namespace Viruzurive.Engine.Stages;

/// <summary>
/// A <see cref="Machine"/> without a window, a real clock or real chance. Tests and the gallery step it and act as a player would, with the
/// same result each time.
/// </summary>
public sealed class Stage : IDisposable
{
    private const float FrameSeconds = 1 / 60f;
    private const int DragSteps = 8;

    public Stage(int width = 1280, int height = 720)
        : this(Screen.OpenOffscreen(width, height)) { }

    public Stage(Screen screen)
    {
        machine = new(screen);
        waitsForWork = true;
        SharedRandomGenerator.self.State = new RandomGenerator(seed).State;
        RandomGenerator.customSeed = null; // whoever left a battle between two players in the middle
        RandomGenerator.seeds = static () => SharedRandomGenerator.self.Get(0, int.MaxValue);
        WorkTime.clock = new SteadyClock();
    }

    /// <summary>Decides what happens by chance on each stage that is opened from now on.</summary>
    public static int seed { get; set; } = 1;

    public Machine machine { get; }
    public World world => machine.world;

    /// <summary>Whether frames are drawn. Without that time passes unseen, which is much quicker.</summary>
    public bool draws { get; set; } = true;

    /// <summary>
    /// Whether a step waits for what is drawn or read on other threads, so that each run is alike. Whoever measures how long a frame takes
    /// turns it off.
    /// </summary>
    public bool waitsForWork
    {
        get => world.answers.waitsForWork;
        set => world.answers.waitsForWork = value;
    }

    public void Step(float seconds = FrameSeconds) => machine.Step(seconds, draws);

    /// <summary>Lets so many seconds pass, at 60 frames a second unless told otherwise.</summary>
    public void Run(float seconds, float framesPerSecond = 60)
    {
        for (int i = (int)MathF.Ceiling(seconds * framesPerSecond); i > 0; i--)
            Step(1 / framesPerSecond);
    }

    /// <summary>Lets time pass until something has come true, and fails loudly when it doesn't within the given seconds.</summary>
    public void RunUntil(Func<bool> isTrue, float mostSeconds = 30)
    {
        for (double end = world.time.realNow + mostSeconds; !isTrue(); Step())
            if (world.time.realNow > end)
                throw new TimeoutException($"It did not come true within {mostSeconds} seconds.");
    }

    public void Move(Vector2 to) => Do(InputRecord.Move(to));

    /// <summary>Clicks at a point, pressing and releasing within one frame as a quick player does.</summary>
    public void Click(Vector2 at) => Do(InputRecord.Move(at), InputRecord.Press(at), InputRecord.Release(at));

    /// <summary>Clicks at each point while a slow frame goes on, so that the next one hears of all clicks at once.</summary>
    public void ClickMeanwhile(float frameSeconds, params ReadOnlySpan<Vector2> places)
    {
        foreach (Vector2 at in places)
        foreach (InputRecord record in (ReadOnlySpan<InputRecord>)[InputRecord.Move(at), InputRecord.Press(at), InputRecord.Release(at)])
            machine.input.Post(record);
        Step(frameSeconds);
    }

    public void Hold(Vector2 at, float seconds)
    {
        Do(InputRecord.Move(at), InputRecord.Press(at));
        Run(seconds);
        Do(InputRecord.Release(at));
    }

    public void Drag(Vector2 from, Vector2 to)
    {
        Do(InputRecord.Move(from), InputRecord.Press(from));
        for (int i = 1; i <= DragSteps; i++)
            Do(InputRecord.Move(Vector2.Lerp(from, to, i / (float)DragSteps)));
        Do(InputRecord.Release(to));
    }

    public void Wheel(Vector2 at, float notches) => Do(InputRecord.Wheel(at, new(0, notches)));

    public void Press(Key key) => Do(InputRecord.KeyDown(key), InputRecord.KeyUp(key));

    public void Type(string text) => Do(InputRecord.Typed(text));

    public void Resize(int width, int height)
    {
        machine.screen.Resize(width, height);
        Step();
    }

    /// <summary>Paints the picture anew without any time passing: a window's picture is gone once it has been shown.</summary>
    public void DrawOnly() => machine.Draw();

    /// <summary>The picture that is seen now.</summary>
    public PixelSheet Read() => machine.screen.Read();

    public void Save(string pngFile) => machine.screen.Save(pngFile);

    public void Dispose() => machine.Dispose();

    private void Do(params ReadOnlySpan<InputRecord> records)
    {
        foreach (ref readonly InputRecord record in records)
            machine.input.Post(record);
        Step();
    }

    /// <summary>
    /// A clock that moves on by the same amount with each reading, so that work limited by time gets equally far on a busy machine.
    /// </summary>
    private sealed class SteadyClock : TimeProvider
    {
        private const int LooksASecond = 50_000;

        [ThreadStatic]
        private static long looks;

        public override long TimestampFrequency => LooksASecond;

        public override long GetTimestamp() => ++looks;
    }
}
