/*
 * Shows its part of the progress as the fill of its Image.
 */
namespace Viruzurive.Core.LoadingScreen;

public sealed class ImageLoadingProgressBarItem : LoadingProgressBarItem
{
    public override float fillAmount
    {
        set => Get<Image>().fillAmount = value;
    }
}
