/*
 * Builds the eyes, cheeks, smile and mouth of a face from flat ovals on the body's surface.
 * AddEyes and AddRest fill separate shapes. Middle shares elevation and lift with the eyes, so a
 * node placed there is level with what it squeezes.
 */
using Motor.Maths;

namespace Builder;

/// <summary>Paints a face: eyes on a node of their own, which can be squeezed, everything else on the skin.</summary>
static class Face
{
    /// <summary>
    /// Cheeks use 0.02 instead, so an eye or mouth that overlaps one lies above it.
    /// </summary>
    const float EyeLift = 0.025f;
    const float Layer = 0.012f;

    // The flat top of a guest's eye cuts the oval at 62 % of its half height.
    static readonly float Brow = MathF.Asin(0.62f) * 180 / MathF.PI;

    /// <summary>Between the eyes: squeezed along its up direction, they close.</summary>
    public static Spot Middle(FaceRecipe face) => Spot.On(face.On, 0, face.El, EyeLift);

    public static void AddEyes(Shape eyes, FaceRecipe face, Palette palette, bool isGuest)
    {
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            var spot = Spot.On(face.On, side * face.Az, face.El, EyeLift);
            if (isGuest)
                AddGuestEye(eyes, spot, face, palette, side);
            else
                AddFriendEye(eyes, spot, face, palette);
        }
    }

    public static void AddRest(Shape skin, FaceRecipe face, Palette palette)
    {
        var width = face.Eye[0];
        if (face.Cheek != null)
        {
            foreach (var side in (ReadOnlySpan<int>)[1, -1])
                Spot.On(face.On, side * face.CheekAz, face.CheekEl, 0.02f).AddOval(skin, 0.8f * width, 0.5f * width, palette.Paint(face.Cheek), 8);
        }

        if (face.Smile is { } smile)
            Spot.On(face.On, 0, smile[0], EyeLift).AddOval(skin, smile[1], smile[2], palette.Paint("smile"), 6, 180, 360);

        // Elevation, width, height, paint name and an optional fifth entry for the paint, 0.5
        // without it; fewer than four entries throw.
        if (face.Mouth is { } mouth)
        {
            var color = palette.Paint(mouth[3].GetString()!, mouth.Length > 4 ? mouth[4].GetSingle() : 0.5f);
            Spot.On(face.On, 0, mouth[0].GetSingle(), EyeLift).AddOval(skin, mouth[1].GetSingle(), mouth[2].GetSingle(), color, 7, 0, 180);
        }
    }

    static void AddFriendEye(Shape eyes, Spot spot, FaceRecipe face, Palette palette)
    {
        var (width, height) = (face.Eye[0], face.Eye[1]);
        spot.AddOval(eyes, width, height, palette.Paint("eye", 0.25f), 10);
        // The two glints have the same offsets on either eye, not mirrored ones, like reflections
        // of a single light.
        spot.Moved(0.30f * width, 0.38f * height, Layer).AddOval(eyes, 0.42f * width, 0.38f * height, palette.Paint("#FFFFFF", 0), 6);
        spot.Moved(-0.34f * width, -0.45f * height, Layer).AddOval(eyes, 0.20f * width, 0.17f * height, palette.Paint("#D9CCD9", 0), 5);
    }

    static void AddGuestEye(Shape eyes, Spot spot, FaceRecipe face, Palette palette, int side)
    {
        var (width, height) = (face.Eye[0], face.Eye[1]);
        // Brow is about 38.3 degrees, so the oval runs from 141.7 through the bottom at 270 to
        // 398.3 and leaves out the cap above.
        spot.Rolled(side * face.Tilt).AddOval(eyes, width, height, palette.Paint("eyeGuest", 0), 12, 180 - Brow, 360 + Brow);

        // Starts from the unrolled spot: Tilt turns the outline of the eye but does not shift the
        // pupil. The glint adds a second Layer on top of the pupil's.
        var pupil = spot.Moved(-side * 0.22f * width, -0.12f * height, Layer);
        pupil.AddOval(eyes, 0.40f * width, 0.52f * height, palette.Paint("inkGuest", 0), 8);
        pupil.Moved(0.16f * width, 0.25f * height, Layer).AddOval(eyes, 0.16f * width, 0.16f * width, palette.Paint("#FFFFFF", 0), 5);
    }
}
