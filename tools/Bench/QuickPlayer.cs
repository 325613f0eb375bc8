/*
 * Plays the game in a window for a set time by posting made-up input to it. Run builds the host,
 * hangs Play on the input hook and lets the host run; Play then logs, waits until a click is due,
 * and either leaves the place, presses a key or clicks somewhere. The times it compares are all on
 * the world's realNow clock. Its choices come from counters and from a generator with a fixed
 * seed.
 */
using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Viruzurive.BattleScene;
using Viruzurive.Common.Content;
using Viruzurive.Core.Regimes;
using Viruzurive.Core.Services;
using Viruzurive.Core.Windows;
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Controls;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Screens;
using Viruzurive.Engine.Sound;
using Viruzurive.Engine.Stages;
using Viruzurive.Engine.Text;
using Viruzurive.Game.Platform;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Warmode.Battles;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Bench;

/// <summary>
/// Plays the game in a real window and never rests: it opens whatever it finds, and goes on from the town to the map, into a battle and
/// back. It makes the same choices each time.
/// </summary>
internal sealed class QuickPlayer(GameHost host)
{
    public const string Word = "quick-player";

    private const string LogVariable = "BENCH_CLICKS_LOG";
    private const double SecondsBetweenClicks = .2,
        SecondsBetweenNotes = .2,
        SecondsInPlace = 12;
    /// <summary>
    /// Both are rhythms for the same counter: the first holds during the stay in a place, the
    /// second once the stay is over and the player can't get out.
    /// </summary>
    private const int ClicksBeforeEscape = 6,
        ClicksWhileLeaving = 3;

    private static readonly string[] refusals = ["ui/ID_NO", "default/ID_NO", "ui/ID_CANCEL"];

    private readonly Random whim = new(1);
    private readonly StreamWriter? log = Environment.GetEnvironmentVariable(LogVariable) is { } file
        ? new(file) { AutoFlush = true }
        : null;
    /// <summary>
    /// All three are points in time, in seconds of realNow. A zero in leaves means that no
    /// departure is set yet.
    /// </summary>
    private double nextClick,
        nextNote,
        leaves;
    /// <summary>
    /// The first paces the keys and isn't reset when the player moves on; the second picks the next
    /// province in turn.
    /// </summary>
    private int clicks,
        battles;

    private static IWidget? top => ((IWidgetsStatusProvider)UIManager.main).topWidget;

    /// <param name="words">The player's folder, and the number of seconds to play.</param>
    public static int Run(ReadOnlySpan<string> words)
    {
        DriverMemory.Prepare();
        using LogFile log = new(words[0], TimeProvider.System);
        using GamePlatform platform = new(ContentFolder.Find(), words[0], static () =>
            SpeakerDevice.Open(static () => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency)
        );
        using Machine machine = new(Screen.OpenWindow(new("Viruzurive")));
        using GameHost host = new(machine, platform);
        host.Start(toCity: true);
        QuickPlayer player = new(host);
        host.world.hooks.OnInput += player.Play;
        host.Run(int.Parse(words[1], CultureInfo.InvariantCulture));
        // QuickClicks takes any code but 0 for a failed measurement.
        return host.runner.hasFailed ? 1 : 0;
    }

    private void Play()
    {
        double now = host.world.time.realNow;
        // Comes before the check for loading, so that the log covers the loading too.
        Note(now);
        if (host.runner is not { currentRegime: not GameRegime.None, isLoading: false } || now < nextClick)
            return;
        nextClick = now + SecondsBetweenClicks;
        // The stay is counted from the first click that is due after a departure, and doesn't
        // begin while the game is loading.
        if (leaves == 0)
            leaves = now + SecondsInPlace;
        // During the stay every sixth turn presses a key and the others click. Afterwards leaving
        // is tried first. Where that fails, turns 7 and 8 press a key, since 7 % 3 and 8 % 3 are
        // above 0, and turn 9 clicks in the top window.
        if (now >= leaves && TryLeave())
            leaves = 0;
        else if (now >= leaves ? ++clicks % ClicksWhileLeaving > 0 : ++clicks % ClicksBeforeEscape == 0)
            Press(host.runner.currentRegime == GameRegime.Battle ? Key.Enter : Key.Escape);
        else
            Click(now >= leaves ? top as Widget : null); // some windows stay until they are answered
    }

    private void Note(double now)
    {
        if (log is null || now < nextNote)
            return;
        nextNote = now + SecondsBetweenNotes;
        GameRegime place = host.runner.currentRegime;
        string? window = place == GameRegime.None ? null : top?.GetType().Name;
        log.WriteLine(
            string.Create(
                CultureInfo.InvariantCulture,
                $"{now:0.0} s: {Environment.WorkingSet / 1e6:0} MB, objects {GC.GetTotalMemory(false) / 1e6:0} MB, their heap {GC.GetGCMemoryInfo().TotalCommittedBytes / 1e6:0} MB, textures {host.machine.batch.textures.bytes / 1e6:0} MB, {place} {window}"
            )
        );
    }

    /// <summary>
    /// Returns false while the way out is barred: a battle needs an active unit, and town and map
    /// need an IMetagameView as the top widget. Play then goes on with keys and clicks, and asks
    /// again at the next turn.
    /// </summary>
    private bool TryLeave()
    {
        switch (host.runner.currentRegime)
        {
            case GameRegime.Battle when SceneManager.Context is { activeUnit: not null }:
                BattleInjection.current?.InterruptBattle();
                return true;
            case GameRegime.CityBuilder when top is IMetagameView:
                host.runner.StartWarmodeRegime();
                return true;
            case GameRegime.Warmode when top is IMetagameView:
                ProvinceAttack attack = new(host.runner.servicesProvider);
                IProvince[] targets = [.. attack.targets];
                // Without a team or a target there is nothing to attack, so the way leads back to
                // town. Otherwise the provinces take turns: with 3 targets, the battles 0, 1, 2, 3
                // go to the targets 0, 1, 2, 0.
                if (attack.team.Count == 0 || targets.Length == 0)
                    host.runner.StartCityBuilderRegime();
                else
                    host.runner.servicesProvider.Require<IBattleRegimeStarter>()
                        .StartBattleRegime(attack.SetUp(targets[battles++ % targets.Length]));
                return true;
            default:
                return false;
        }
    }

    /// <param name="window">The window whose buttons may be clicked; none for those of the whole screen.</param>
    private void Click(Widget? window)
    {
        Button[] buttons =
        [
            .. (window?.sceneObject.FindAll<Button>() ?? host.world.scenes.FindAll<Button>()).Where(static button =>
                button.sceneObject.activeInHierarchy && !CanvasGroup.Hides(button.transform)
            ),
        ];
        // The random point is drawn even if a button then replaces it. A refusing button goes
        // before all others; without one, a button is hit about two times in three, if there is
        // any.
        Vector2 at = host.world.view.size * new Vector2(whim.NextSingle(), whim.NextSingle());
        if (Array.Find(buttons, IsRefusal) is { } no) // or it would sooner or later leave the game
            at = no.rectangle.worldMiddle;
        else if (buttons.Length > 0 && whim.Next(3) > 0)
            at = buttons[whim.Next(buttons.Length)].rectangle.worldMiddle;
        host.machine.input.Post(InputRecord.Move(at));
        host.machine.input.Post(InputRecord.Press(at));
        host.machine.input.Post(InputRecord.Release(at));
    }

    /// <summary>
    /// Compares the keys of the texts and not the words shown, so the language doesn't matter.
    /// </summary>
    private static bool IsRefusal(Button button) =>
        button.sceneObject.FindAll<LocalizedText>().Any(static text => refusals.Contains(text.key));

    private void Press(Key key)
    {
        host.machine.input.Post(InputRecord.KeyDown(key));
        host.machine.input.Post(InputRecord.KeyUp(key));
    }
}
