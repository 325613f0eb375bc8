using System.Diagnostics;
using Viruzurive.Common.Content;
using Viruzurive.Common.Logging;
using Viruzurive.Engine.Screens;
using Viruzurive.Engine.Sound;
using Viruzurive.Engine.Stages;
using Viruzurive.Engine.Stores;
using Viruzurive.Game.Platform;

namespace Viruzurive.Game;

internal static class Program
{
    private static int Main(string[] words)
    {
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
        string userFolder = UserFolder.Find();
        using LogFile log = new(userFolder, TimeProvider.System);
        try
        {
            Play(request, userFolder);
            return 0;
        }
        catch (Exception known) when (known is ScreenException or StoreInUseException)
        {
            Log.Error(known.Message);
            return 1;
        }
        catch (Exception fault)
        {
            Log.Error("Program.Main ~ the game ends", fault);
            return 1;
        }
    }

    private static void Play(PlayRequest request, string userFolder)
    {
        // The window takes longest to open; all that needs none gets ready beside it.
        Task<GamePlatform> preparing = Task.Run(() => new GamePlatform(ContentFolder.Find(), userFolder, SpeakerDevice.Open(static () => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency)));
        using Machine machine = new(Screen.OpenWindow(new("Viruzurive")));
        using GamePlatform platform = preparing.GetAwaiter().GetResult();
        using GameHost host = new(machine, platform);
        host.Start(toMenu: request.GoesToMenu);
        host.Run(request.Seconds);
        if (request.Picture is not null) host.TakePicture(request.Picture);
    }
}
