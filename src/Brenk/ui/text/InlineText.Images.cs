namespace Brenk;

// The pictures between the words: children that lie where the lines have left room for them.
public sealed partial class InlineText
{
    const string PictureName = "picture";
    const int FramesBetweenSprites = 3;

    // Those that no text needs at the moment; they still hang below the last one that did.
    static readonly List<ImageEx> mListImagePool = [];

    readonly List<ImageEx> mListSelfImage = [];

    // The copy of a text that was seen has copies of its pictures.
    protected override void OnCreate()
    {
        foreach (var child in Owner.Children)
        {
            if (child.Name == PictureName && child.Get<ImageEx>() is { } image)
                mListSelfImage.Add(image);
        }
    }

    void _updateMesh()
    {
        var count = 0;
        foreach (var line in mLines)
        {
            foreach (var asset in line.AssetDatas)
                Show(ImageAt(count++), asset.Sprite, line.MiddleOf(asset));
        }

        _unloadImage(count);
    }

    ImageEx ImageAt(int index)
    {
        if (index == mListSelfImage.Count)
            mListSelfImage.Add(TakeImage());
        else if (!mListSelfImage[index].IsAlive())
            mListSelfImage[index] = TakeImage();
        return mListSelfImage[index];
    }

    static ImageEx TakeImage()
    {
        mListImagePool.RemoveAll(image => !image.IsAlive());
        if (mListImagePool.Count == 0)
            return new SceneObject(PictureName).Add<ImageEx>();

        var image = mListImagePool[0];
        mListImagePool.RemoveAt(0);
        return image;
    }

    void Show(ImageEx image, InlineSprite sprite, Vector2 middle)
    {
        var o = image.Owner;
        o.SetParent(Owner, keepWorld: false);
        o.SiblingIndex = 0;
        o.Layer = Owner.Layer;
        o.LocalScale = Vector3.One;
        o.LocalRotation = Quaternion.Identity;
        o.Rect!.AnchorMin = o.Rect.AnchorMax = Vector2.Zero;
        o.Rect.SizeDelta = new Vector2(sprite.Width, sprite.Height);
        o.LocalPosition = new Vector3(middle, 0);
        image.RaycastTarget = RaycastTarget;
        image.Enabled = true;

        BrenkExt.SetSprite(image, sprite.SpriteName);
        if (sprite.Frame > 1)
            UtilGameObject.AddComponetIfNone<SpriteSheet>(o).Set(sprite.SpriteName.Split('_')[0], sprite.Frame, FramesBetweenSprites);
        else if (o.Get<SpriteSheet>() is { } sheet)
            sheet.Enabled = false;
    }

    // Those from that number on are free for others.
    void _unloadImage(int startIndex)
    {
        for (var i = mListSelfImage.Count - 1; i >= startIndex; i--)
        {
            var image = mListSelfImage[i];
            mListSelfImage.RemoveAt(i);
            if (!image.IsAlive())
                continue;

            image.Enabled = false;
            mListImagePool.Add(image);
        }
    }
}
