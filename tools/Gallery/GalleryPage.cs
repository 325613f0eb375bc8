using Viruzurive.Engine.Sound;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery;

/// <summary>
/// Something of the game with sample data: a page to look at, and the stage of its test. The gallery finds every page by itself.
/// </summary>
public abstract class GalleryPage
{
    /// <summary>What is typed to see it: small letters and dashes.</summary>
    public abstract string name { get; }

    /// <summary>How long it runs before its picture is taken, unless the command says otherwise.</summary>
    public virtual float seconds => 1;

    /// <summary>It plays in a window. For its picture alone nobody needs a sound card.</summary>
    public bool isHeard { get; internal set; }

    /// <summary>For whoever wants to know what would be heard. It gets the page's clock.</summary>
    public Func<Func<double>, IAudioDevice>? device { get; set; }

    /// <summary>It shows one of several things, by the id that follows --id.</summary>
    public virtual bool takesId => false;
    public string? id { get; internal set; }

    public abstract void Build(Stage stage);
}
