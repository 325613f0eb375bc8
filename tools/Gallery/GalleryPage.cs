using Viruzurive.Engine.Sound;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Platform;

namespace Viruzurive.Gallery;

/// <summary>
/// A page that shows a part of the game with sample data. Tests use the same pages, and the gallery finds all of them by itself.
/// </summary>
public abstract class GalleryPage
{
    /// <summary>The page's name on the command line: small letters and dashes.</summary>
    public abstract string name { get; }

    /// <summary>The seconds for which the page runs before its picture is taken, unless the command sets others.</summary>
    public virtual float seconds => 1;

    /// <summary>Whether the page plays in a window, with sound. Taking a picture needs no sound card.</summary>
    public bool isHeard { get; internal set; }

    /// <summary>Makes another audio device, for tests that check what would be heard. It gets the page's clock.</summary>
    public Func<Func<double>, IAudioDevice>? device { get; set; }

    /// <summary>The sound card while the page plays in a window, and otherwise a device that only lets the time pass.</summary>
    protected IAudioDevice OpenSound(Func<double> now) =>
        device?.Invoke(now) ?? (isHeard ? SpeakerDevice.Open(now) : new SilentDevice(now));

    /// <summary>Deletes the page's player when the program ends; his files are closed first, since Windows deletes no open ones.</summary>
    protected static void ForgetAtExit(GamePlatform platform) =>
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            platform.Dispose();
            Directory.Delete(platform.userFolder, recursive: true);
        };

    /// <summary>Whether the page can show different things, chosen by the id after --id.</summary>
    public virtual bool takesId => false;
    public string? id { get; internal set; }

    public abstract void Build(Stage stage);
}
