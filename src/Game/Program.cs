/*
 * Runs the game from the command line to the exit code. Main reads the options, picks the folders
 * and keeps a log open around Play, which opens the window while Prepare builds the platform on
 * another thread. Await joins the two, and a GameHost then runs until the game ends. Failures come
 * back from Play as a sentence for the player, and null means a good end. Main returns 0 for that,
 * 1 for a failure and 2 for a wrong command line.
 */
using System.Diagnostics;
using Viruzurive.BattleScene.Hud.Widgets;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Screens;
using Viruzurive.Engine.Sound;
using Viruzurive.Engine.Stages;
using Viruzurive.Engine.Stores;
using Viruzurive.Game.Platform;

namespace Viruzurive.Game;

internal static class Program
{
    private const string Title = "Viruzurive";
    /// <summary>
    /// Play returns this when Refusal has already shown the reason. It isn't null, so the exit code
    /// is still 1, but Main opens no second message.
    /// </summary>
    private const string AlreadySaid = "";

    private static int Main(string[] words)
    {
        DriverMemory.Prepare();
        PlayRequest request;
        try
        {
            request = PlayRequest.Read(words);
        }
        catch (ArgumentException wrong)
        {
            Console.Error.WriteLine(wrong.Message);
            return 2;
        }
        string userFolder = UserFolder.Find(),
            accountsFolder = "";
        // Both paths are worked out from the old userFolder before either variable is set. A
        // folder "u" gives "u/server/client" and "u/server/accounts"; two separate assignments in
        // this order would nest the second path inside the first.
        if (request.KeepsProfileOnServer)
            (userFolder, accountsFolder) = (Path.Combine(userFolder, "server", "client"), Path.Combine(userFolder, "server", "accounts"));
        string? failure;
        // The log closes before the message box opens, so its file is complete while the player
        // reads the message.
        using (LogFile log = new(userFolder, TimeProvider.System))
            failure = Play(request, userFolder, accountsFolder);
        if (failure is null)
            return 0;
        // A player who started the game by its icon sees neither console nor log.
        if (!request.IsScript && failure != AlreadySaid)
            MessageBox.Show(Title, failure);
        return 1;
    }

    /// <returns>None, or a sentence that says why the game has ended.</returns>
    private static string? Play(PlayRequest request, string userFolder, string accountsFolder)
    {
        // The using variables live inside the try, so host, platform and machine are disposed in
        // that order before a catch block runs. The catch blocks therefore only make text and
        // never draw in the window.
        try
        {
            // The window takes longest to open; all that needs none gets ready beside it.
            Task<GamePlatform> preparing = Task.Run(() => Prepare(request, userFolder, accountsFolder));
            using Machine machine = new(Screen.OpenWindow(new(Title)));
            using GamePlatform? platform = Await(preparing, machine, request.IsScript);
            if (platform is null)
                return AlreadySaid;
            using GameHost host = new(machine, platform);
            host.Start(request.GoesToMenu, request.GoesToCity);
            if (request.ShowsFrameRate)
                new FPSDisplayTemplate().Instantiate();
            host.Run(request.Seconds, request.GoesToBattle);
            // The picture is taken after the run and before the host and machine are disposed.
            if (request.Picture is not null)
                host.TakePicture(request.Picture);
            // userFolder is the folder Main gave to the log, so the path in the message also holds
            // for a server profile.
            return host.runner.hasFailed
                ? platform.texts.Find("default/ID_GAME_HAS_ENDED")?.Replace("{FILE}", Path.Combine(userFolder, LogFile.Name))
                : null;
        }
        catch (StoreException refused)
        {
            // A script's refusal arrives here from Await, whose filter lets it pass.
            Log.Error(refused.Message);
            return InAllLanguages(refused.textId).Replace("{PLACE}", refused.place);
        }
        catch (ScreenException known)
        {
            Log.Error(known.Message);
            return InAllLanguages("default/ID_NO_OPENGL");
        }
        catch (DllNotFoundException alone)
        {
            Log.Error("Program.Play ~ the program lies without its folder", alone);
            return "The game needs all that came with it. Unpack the whole folder and start it there.\n\n"
                + "Игре нужно всё, что лежало рядом с ней. Распакуйте папку целиком и запустите игру там.";
        }
        catch (Exception fault)
        {
            Log.Error("Program.Play ~ the game ends", fault);
            return $"The game has ended: {fault.Message}";
        }
    }

    /// <summary>
    /// Runs on a worker thread beside the opening of the window. What it throws is kept in the task
    /// and comes out in Await.
    /// </summary>
    private static GamePlatform Prepare(PlayRequest request, string userFolder, string accountsFolder)
    {
        try
        {
            return new(ContentFolder.Find(), userFolder, static () => SpeakerDevice.Open(Seconds))
            {
                isDevelopment = request.IsDevelopment,
                openingLink = request.Link,
                accountsFolder = accountsFolder,
            };
        }
        catch (StoreInUseException) when (request.Link.Length > 0)
        {
            // The link is left in the user folder before the exception goes on, since this start
            // ends without using it.
            OpeningLink.Leave(request.Link, userFolder);
            throw;
        }
    }

    /// <returns>None when the player's data must not be touched, and the player has read why.</returns>
    private static GamePlatform? Await(Task<GamePlatform> preparing, Machine machine, bool isScript)
    {
        try
        {
            // GetResult throws the task's own exception, where Wait or Result would wrap it in an
            // AggregateException that the catch below wouldn't match.
            return preparing.GetAwaiter().GetResult();
        }
        catch (StoreException refused) when (!isScript)
        {
            Log.Error(refused.Message);
            Refusal.Show(machine, ContentFolder.Find(), InAllLanguages(refused.textId).Replace("{PLACE}", refused.place));
            return null;
        }
    }

    // The text in all languages: the player's choice of language is in the data that can't be read.
    private static string InAllLanguages(string textId)
    {
        // Uses sheets of its own, because it changes their language. Join takes the items one at a
        // time, so each Find runs straight after its language is set.
        TextSheets texts = new(ContentFolder.Find());
        return string.Join(
            "\n\n",
            texts.languages.Select(language =>
            {
                texts.language = language;
                return texts.Find(textId);
            })
        );
    }

    /// <summary>
    /// The cast keeps the fraction: 15,000,000 ticks at 10,000,000 a second give 1.5, where whole
    /// numbers would give 1.
    /// </summary>
    private static double Seconds() => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;
}
