/// <summary>Is moved and zoomed by fingers, such as the camera of a battle. Places and ways are in pixels.</summary>
public interface IFingerInputReceiver
{
    void OnTouchBegin(float posX, float posY);
    void OnTouchMove(float deltaX, float deltaY, float posX, float posY);
    void OnTouchEnd();

    /// <summary>The fingers went apart, or the wheel turned, far enough for a whole step.</summary>
    void OnZoomLevelUp();

    void OnZoomLevelDown();

    /// <summary>The fingers have left the screen.</summary>
    void OnZoomScaleCancel();

    /// <param name="deltaDistance">How much further apart the fingers are than at the last step.</param>
    /// <param name="deltaScroll">How far the wheel was turned, if it was the wheel.</param>
    void OnZoom(float deltaDistance, float deltaScroll);
}
