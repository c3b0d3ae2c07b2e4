/*
 * Builds damaged or oversized files by hand and checks that the loaders turn them down instead of
 * following them. Most tests end in IsRefused, which wants no asset and a single error line with
 * the given reason. The game takes its content from the test folder and its user data from "user"
 * below it, a difference on which the font test depends.
 */
using System.Buffers.Binary;
using System.Text;

namespace Motor.Tests;

/// <summary>Files made to end the game or to fill its memory are left out with one line.</summary>
public sealed class HostileFileTests : IDisposable
{
    readonly TestFolder folder = new();
    readonly Headless game;

    public HostileFileTests() => game = new(new EngineOptions(folder.Place, folder["user"]));

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    /// <summary>
    /// The log grows throughout a test, so each call needs a reason that no earlier line contains.
    /// </summary>
    void IsRefused(object? asset, string reason)
    {
        Assert.Null(asset);
        Assert.Single(game.Log, entry => entry.Level == LogLevel.Error && entry.Text.Contains(reason));
    }

    [Fact]
    public void ModelsOfEndlessDepthOrLength()
    {
        // Each of the 1000 nodes has the next one as its child and the last points to the empty
        // node at the end, which makes a chain of 1001 levels.
        var nodes = string.Join(',', Enumerable.Range(1, 1000).Select(child => $$"""{"children":[{{child}}]}"""));
        folder.With("deep.glb", Glb($$"""{"nodes":[{{nodes}},{}]}"""));
        IsRefused(Assets.Find("deep.glb"), "more than 256 levels");

        foreach (var stride in new[] { "", ""","byteStride":0""" })
        {
            // The list claims 100000000 corners of 12 bytes each, but the buffer has 16 bytes. A
            // stride of 0 must not make that length look like nothing. The length of the stride
            // text gives the files different names, long0 and long15.
            folder.With($"long{stride.Length}.glb", Glb($$$"""
                {"buffers":[{"byteLength":16}],"bufferViews":[{"buffer":0,"byteLength":16{{{stride}}}}],
                "accessors":[{"bufferView":0,"componentType":5126,"type":"VEC3","count":100000000}],"meshes":[{"primitives":[{"attributes":{"POSITION":0}}]}]}
                """));
            IsRefused(Assets.Find($"long{stride.Length}.glb"), $"long{stride.Length}.glb is damaged and left out: a list is longer than its data");
        }
    }

    static byte[] Glb(string json)
    {
        // The text is filled up with spaces to a multiple of 4, so 17 characters become 20.
        // Characters are counted as bytes, which holds only while the JSON is plain ASCII.
        var text = Encoding.UTF8.GetBytes(json.PadRight((json.Length + 3) & ~3));
        // Five numbers of 4 bytes come before the text and two after it. The last 16 bytes stay
        // zero and are the buffer that the JSON speaks of.
        var file = new byte[20 + text.Length + 8 + 16];
        Write(0, 0x46546C67, 2, (uint)file.Length, (uint)text.Length, 0x4E4F534A);
        text.CopyTo(file, 20);
        Write(20 + text.Length, 16, 0x004E4942);
        return file;

        void Write(int at, params uint[] numbers)
        {
            foreach (var number in numbers)
            {
                BinaryPrimitives.WriteUInt32LittleEndian(file.AsSpan(at), number);
                at += 4;
            }
        }
    }

    [Fact]
    public void PicturesWhosePartsLeadInCircles()
    {
        File.WriteAllBytes(folder["circle.png"], Convert.FromHexString("89504E470D0A1A0A" + "0000000D49484452" + "00000001000000010803000000" + "00000000" + "FFFFFFF474455874" + "000000000000000000000000"));
        IsRefused(Assets.Find("circle.png"), "a part of the picture is damaged");

        // Of a photo that was cut off, the rest would be looked for without end.
        File.WriteAllBytes(folder["cut.jpg"], Convert.FromHexString("FFD8FFE000104A4649460001"));
        IsRefused(Assets.Find("cut.jpg"), "cut.jpg is damaged");
    }

    [Fact]
    public void TemplatesOfTemplatesOfTemplates()
    {
        folder.With("0.tmpl", "{}");
        // Every level has ten of the level below, so the seventh would come to 11111111 objects.
        // The template isn't refused: its own ten children are there, and the limit is noted in
        // the log.
        for (var i = 1; i <= 7; i++)
            folder.With($"{i}.tmpl", $$"""{"children":[{{string.Join(',', Enumerable.Repeat($$"""{"from":"{{i - 1}}.tmpl"}""", 10))}}]}""");
        Assert.Equal(10, ((SceneObject)Assets.Find("7.tmpl")!).Children.Count);
        Assert.Contains(game.Log, entry => entry.Text.Contains("at most 20000 objects"));
    }

    [Fact]
    public void PackedFilesOfManyGigabytes()
    {
        var bundle = folder.With("pack/a.txt", "abc").Pack("pack");
        var bytes = File.ReadAllBytes(bundle);
        // This finds the file's row in the ZIP directory, where the unpacked size stands at byte
        // 24. The bundle still opens; only loading the file fails, as int.MaxValue bytes are 2047
        // whole MB.
        var row = bytes.AsSpan().IndexOf("PK\u0001\u0002"u8);
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(row + 24), int.MaxValue);
        File.WriteAllBytes(bundle, bytes);
        IsRefused(AssetStore.OpenBundle(bundle)!.Load("a.txt"), "it has 2047 MB");
    }

    [Fact]
    public void FontsThatNobodyAnswersFor()
    {
        folder.With("user/pack/a.ttf", "no font");
        var bundle = AssetStore.OpenBundle(folder.Pack("user/pack"))!;
        IsRefused(bundle.Load("a.ttf"), "fonts have to come with the game");
        bundle.Close(withAssets: true);

        // The bundle and its text are unchanged, so the switch alone decides whether a font from
        // the user folder is accepted.
        Assets.TrustsDownloads = true;
        Assert.IsType<Font>(AssetStore.OpenBundle(folder["user/pack.motor3d"])!.Load("a.ttf"));
    }
}
