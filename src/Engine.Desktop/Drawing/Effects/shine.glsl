// A band of light that runs over the picture: its place from 0 to 1 in x, its strength in y, its slant in z.
uniform vec4 band;
// The picture's place on its page: left, top, width, height.
uniform vec4 area;

vec4 shade(vec2 uv, vec4 tint) {
  vec4 color = pixel(uv) * tint;
  vec2 place = (uv - area.xy) / area.zw;
  float away = abs(place.x + place.y * band.z - band.x * (1.4 + band.z) + 0.2);
  return vec4(color.rgb + color.a * smoothstep(0.14, 0.0, away) * band.y, color.a);
}
