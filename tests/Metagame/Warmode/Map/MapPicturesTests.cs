using Viruzurive.Engine.Stages;
using Viruzurive.Gallery;
using Viruzurive.Gallery.Pages.Campaign;

namespace Viruzurive.Tests.Metagame.Warmode.Map;

public sealed class MapPicturesTests
{
    [Fact]
    public void A_map_that_is_left_takes_its_pictures_with_it()
    {
        using Stage stage = new();
        GalleryPages.Find("warmode")!.Build(stage);
        int[] textures = new int[3];
        for (int i = 0; i < textures.Length; i++)
        {
            WarmodePage.Enter(stage, GameRegime.CityBuilder);
            stage.Run(1);
            textures[i] = stage.machine.batch.textures.count;
            WarmodePage.Enter(stage, GameRegime.Warmode);
            stage.Run(1);
            Assert.True(stage.machine.batch.textures.count > textures[i]);
        }
        Assert.Equal(textures[1], textures[2]);
    }
}
