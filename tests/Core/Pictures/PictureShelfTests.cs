/*
 * Checks on a Stage that loaded pictures grow with the screen and that their textures go once
 * nobody uses them, by counting the textures of the batch.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Tests.Core.Pictures;

public sealed class PictureShelfTests
{
    [Fact]
    public void Pictures_follow_the_screens_size_and_go_with_their_last_user()
    {
        using FreshFolder folder = new();
        using Stage stage = new(960, 720);
        PictureShelf shelf = new(stage.world, stage.machine.batch.textures, new(folder.path));
        int before = stage.machine.batch.textures.count;
        Sprite coin = shelf.Load("Metagame/Sprites/UI/common/icon/gold")!;
        Sprite fire = shelf.Load("Metagame/Sprites/UI/common/icon/fire")!;
        Assert.Equal(34, coin.picture.Area.Width);
        Assert.Null(shelf.Load("Metagame/Sprites/UI/common/icon/of nothing"));

        stage.Resize(1920, 1440);
        // Twice the screen gives twice the picture, 34 to 68 pixels, while the sprite keeps its
        // size of 34. The new picture may take several steps to arrive.
        OtherThreads.WaitUntil(() => coin.picture.Area.Width == 68, () => stage.Step());
        Assert.Equal(34, coin.size.X);

        shelf.Unload(coin);
        shelf.UnloadUnused();
        stage.Step();
        // The coin is gone and the fire still in use, hence one texture more than before.
        Assert.Equal(before + 1, stage.machine.batch.textures.count);
        shelf.Unload(fire);
        shelf.UnloadUnused();
        stage.Step();
        Assert.Equal(before, stage.machine.batch.textures.count);
    }
}
