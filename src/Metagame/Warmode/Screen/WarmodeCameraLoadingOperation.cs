/*
 * Fits the main camera to the map's height for the screen's aspect ratio and centres it at X and Y
 * 0, keeping Z. Without a main camera it only advances the progress.
 */
using Viruzurive.Art.Chapters;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Metagame.Warmode.Screen;

/// <summary>Shows all land of the map.</summary>
public sealed class WarmodeCameraLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        if (Camera.Main(World.current) is { } camera)
        {
            // The orthographic size is half the visible height, hence the division by 2.
            camera.orthographicSize = ChapterPictures.ScreenHeight(camera.pixelSize.X / camera.pixelSize.Y) / 2;
            camera.transform.position = camera.transform.position with { X = 0, Y = 0 };
        }
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
