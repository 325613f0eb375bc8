using Viruzurive.Engine.Stages;
using Viruzurive.PlayerView.Ads;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>A trailer that the player watches for a reward.</summary>
public sealed class TrailerPage : WindowPage
{
    public override string name => "trailer";

    protected override void Open(Stage stage, Transform canvas)
    {
        canvas.MakeView<ITrailerView>("Metagame/UI/Widgets/Trailer").Show(Trailer.all[1], static _ => { });
        stage.Run(6.2f);
    }
}
